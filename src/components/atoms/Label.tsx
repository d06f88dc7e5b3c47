/*
 * Styles a label and ties it to its control.
 */
import type { ComponentProps } from 'react';
import { type ColorProps, colorsMixin, type FontProps, fontsMixin } from '../mixins';
import { styled } from '../styled';

const Text = styled.label<ColorProps & FontProps>`
  ${fontsMixin}
  ${colorsMixin}
  line-height: 1.25;
`;

type LabelProps = Omit<ComponentProps<typeof Text>, 'htmlFor' | 'id'> & {
  /** The identifier of the control that it labels. */
  readonly id: string;
};

/**
 * The id goes out only as htmlFor. Set on the label too, it would repeat the control's own id in
 * the page.
 */
export const Label = ({ id, ...others }: LabelProps) => <Text {...others} htmlFor={id} />;
