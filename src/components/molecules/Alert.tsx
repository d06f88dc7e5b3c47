/*
 * Draws an optional bold title and the children in a box, both in the text colour of the chosen
 * variant. The variant also sets the background and decides whether screen readers hear the box as
 * an alert.
 */
import type { ComponentProps } from 'react';
import { Body } from '../atoms/Body';
import { Flex } from '../atoms/Flex';
import { type ColorProps, cssMixin, type FontProps } from '../mixins';
import { styled } from '../styled';
import { corners } from '../theme/corners';

/**
 * Keys that start with "danger" also get `role="alert"`, so `dangerAlternative` is announced and
 * `warning` is not. The name of a new entry therefore matters.
 */
const variations = {
  primary: { color: 'primary700', backgroundColor: 'primary200' },
  secondary: { color: 'secondary800', backgroundColor: 'secondary100' },
  success: { color: 'success800', backgroundColor: 'success200' },
  warning: { color: 'warning800', backgroundColor: 'warning200' },
  danger: { color: 'danger800', backgroundColor: 'danger200' },
  dangerAlternative: { color: 'white', backgroundColor: 'secondary600' },
} as const;

export type AlertVariant = keyof typeof variations;

const Box = styled(Flex)<ColorProps & FontProps>`
  padding: 16px;
  border-radius: ${corners.card};
  overflow-wrap: anywhere;
  ${cssMixin}
`;

type AlertProps = ComponentProps<typeof Box> & {
  readonly variant?: AlertVariant;
  readonly title?: string;
};

/** A message of some weight, in a coloured box. */
export function Alert({ variant = 'primary', title = '', children, ...others }: AlertProps) {
  // The background goes to the box before `others`, so a caller can override it; the text colour
  // goes straight to each `Body`.
  const { color, backgroundColor } = variations[variant];
  return (
    <Box
      role={variant.startsWith('danger') ? 'alert' : undefined}
      backgroundColor={backgroundColor}
      {...others}
    >
      {title && (
        <Body level={2} color={color} fontWeight="weightBold" mt="0" mb="0">
          {title}
        </Body>
      )}
      <Body level={2} color={color} mt="0" mb="0">
        {children}
      </Body>
    </Box>
  );
}
