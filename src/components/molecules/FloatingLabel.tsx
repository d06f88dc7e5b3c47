import type { ComponentProps } from 'react';
import { Caption } from '../atoms/Caption';
import { type FieldState, stateColor } from '../fieldMixins';
import { getFromTheme } from '../mixins';
import { styled } from '../styled';

type Place = {
  readonly isFloating: boolean;
  /** How far it floats up, in pixels of its smaller size. */
  readonly rise: number;
};

/** Lies over the start of the text and takes no room. It is as wide as the text, small and large. */
const Text = styled(Caption)<Place & FieldState>`
  position: absolute;
  top: 0;
  left: 0;
  max-width: ${({ isFloating }) => (isFloating ? 133 : 100)}%;
  overflow: hidden;
  ${stateColor}
  font-size: ${getFromTheme('fonts.sizeBody1')};
  text-overflow: ellipsis;
  white-space: nowrap;
  pointer-events: none;
  user-select: none;
  transform: ${({ isFloating, rise }) => (isFloating ? `scale(0.75) translateY(-${rise}px)` : 'none')};
  transform-origin: left center;
  transition: 200ms ease-in-out;
`;

type FloatingLabelProps = Omit<ComponentProps<typeof Text>, keyof Place | 'children'> & {
  readonly label?: string;
  /** The text of the field. */
  readonly value?: string;
  readonly rise?: number;
};

/** The label of a field. It makes room when the field has a text or the focus. The focus does not colour it. */
export const FloatingLabel = ({
  label = '',
  value = '',
  isActive = false,
  rise = 24,
  ...others
}: FloatingLabelProps) => (
  <Text isFloating={isActive || value !== ''} rise={rise} {...others}>
    {label}
  </Text>
);
