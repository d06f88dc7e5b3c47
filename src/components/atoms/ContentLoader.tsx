import { type ComponentProps, type ReactNode, useId } from 'react';
import { keyframes } from 'styled-components';
import { styled } from '../styled';

const Drawing = styled.svg`
  width: 100%;
`;

const sweep = keyframes`
  0%, 25% { transform: translateX(-100%); }
  100% { transform: translateX(100%); }
`;

const Highlight = styled.rect`
  transform-box: fill-box;
  transform: translateX(-100%);
  animation: ${sweep} linear infinite;
`;

type ContentLoaderProps = Omit<ComponentProps<typeof Drawing>, 'width' | 'height'> & {
  readonly width: number;
  readonly height: number;
  /** Seconds for one sweep of the highlight. */
  readonly speed?: number;
  readonly primaryColor?: string;
  readonly secondaryColor?: string;
  /** Begins the names of its clip and its gradient. */
  readonly uniqueKey?: string;
  /** The shapes of what will come: rectangles and circles. */
  readonly children: ReactNode;
};

/** The grey shape of what is loading, with a light that moves over it. */
export function ContentLoader({
  width,
  height,
  speed = 2,
  primaryColor = '#E9ECF1',
  secondaryColor = '#ffffff',
  uniqueKey,
  children,
  ...others
}: ContentLoaderProps) {
  const id = useId();
  const [clip, gradient] = [`${uniqueKey ?? id}-idClip`, `${uniqueKey ?? id}-idGradient`];
  return (
    <Drawing role="img" viewBox={`0 0 ${width} ${height}`} {...others}>
      <title>Loading interface...</title>
      <defs>
        <clipPath id={clip}>{children}</clipPath>
        <linearGradient id={gradient}>
          <stop offset="0" stopColor={primaryColor} />
          <stop offset="0.5" stopColor={secondaryColor} />
          <stop offset="1" stopColor={primaryColor} />
        </linearGradient>
      </defs>
      <g clipPath={`url(#${clip})`}>
        <rect width={width} height={height} fill={primaryColor} />
        <Highlight
          width={width}
          height={height}
          fill={`url(#${gradient})`}
          style={{ animationDuration: `${speed}s` }}
        />
      </g>
    </Drawing>
  );
}
