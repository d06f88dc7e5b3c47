import type { ReactNode } from 'react';
import { IconCaption } from '~/components/molecules/IconCaption';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';

/** In pixels: of the strip, and of the toolbar whose corners lie on it. */
const BORDER_RADIUS = 12;

const variants = {
  warning: colors.warning600,
  /** The head of the page in a brighter light. It covers the edge of a strip above it. */
  primary: `linear-gradient(0deg, rgba(255, 255, 255, 0.1) 0 100%), ${colors.secondary}`,
} as const;

const Strip = styled.div<{ readonly variant: keyof typeof variants }>`
  margin-bottom: -${BORDER_RADIUS}px;
  padding: 16px 24px ${BORDER_RADIUS + 16}px;
  border-radius: ${BORDER_RADIUS}px ${BORDER_RADIUS}px 0 0;
  background: ${({ variant }) => variants[variant]};
`;

type AssetDetailsAlertProps = {
  readonly variant?: keyof typeof variants;
  /** An icon marks the text as one. */
  readonly showAlert?: boolean;
  readonly children: ReactNode;
};

/** Something to know of an asset, between the head of its page and what can be done with it. */
export const AssetDetailsAlert = ({
  variant = 'warning',
  showAlert = true,
  children,
}: AssetDetailsAlertProps) => (
  <Strip variant={variant}>
    {showAlert ? (
      <IconCaption color="ink" fontSize="sizeBody2">
        {children}
      </IconCaption>
    ) : (
      children
    )}
  </Strip>
);
