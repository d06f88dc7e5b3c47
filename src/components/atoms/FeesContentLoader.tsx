import type { ComponentProps } from 'react';
import { keyframes } from 'styled-components';
import { styled } from '../styled';

const SIZE = { width: 458, height: 418 };

/** Top edge, width and height: a title, then two headings with their texts. */
const LINES = [
  [32, 223.72, 40],
  [99, 333.2, 30],
  [149, 367.5, 12],
  [173.5, 367.5, 12],
  [198, 236.25, 12],
  [243, 309.4, 30],
  [301, 380.63, 12],
  [325, 275.63, 12],
  [350, 196.88, 12],
  [375.97, 153.13, 12],
] as const;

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

type FeesContentLoaderProps = Omit<ComponentProps<typeof Drawing>, 'width' | 'height' | 'children'> & {
  readonly width?: number;
  readonly height?: number;
  /** Seconds for one sweep of the highlight. */
  readonly speed?: number;
  readonly primaryColor?: string;
  readonly secondaryColor?: string;
  readonly uniqueKey?: string;
};

/** The grey shape of a page of text, while the page loads. */
export function FeesContentLoader({
  width = SIZE.width,
  height = SIZE.height,
  speed = 2,
  primaryColor = '#E9ECF1',
  secondaryColor = '#ffffff',
  uniqueKey = 'fees-content-loader',
  ...others
}: FeesContentLoaderProps) {
  const [clip, gradient] = [`${uniqueKey}-idClip`, `${uniqueKey}-idGradient`];
  return (
    <Drawing role="img" viewBox={`0 0 ${width} ${height}`} preserveAspectRatio="none" {...others}>
      <title>Loading interface...</title>
      <defs>
        <clipPath id={clip}>
          {LINES.map(([top, length, thickness]) => (
            <rect key={top} x="15" y={top} rx="6" ry="6" width={length} height={thickness} />
          ))}
        </clipPath>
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
