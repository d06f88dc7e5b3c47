import type { ComponentProps } from 'react';
import { css } from 'styled-components';
import { withOpacity } from '~/lib/color';
import { type ColorProps, colorsMixin, type FontProps, fontsMixin } from '../mixins';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { Flex } from './Flex';

const DEEPEST = 24;

const Surface = styled(Flex)<ColorProps & FontProps & { readonly depth: number }>`
  ${colorsMixin}
  ${fontsMixin}
  display: inline-flex;
  justify-content: space-around;
  align-items: center;
  overflow: hidden;
  ${({ depth }) => getBoxShadow(depth)}
`;

type ElevationProps = Omit<ComponentProps<typeof Surface>, 'depth'> & {
  /** How far it is raised, from 0 to 24. */
  readonly depth?: number;
};

/** A raised surface with its shadow. */
export function Elevation({ depth = 0, ...others }: ElevationProps) {
  if (process.env.NODE_ENV !== 'production') checkDepth(depth);
  return <Surface depth={depth} {...others} />;
}

function checkDepth(depth: unknown): void {
  if (typeof depth !== 'number') console.warn("Invalid type of 'depth' supplied to 'Elevation");
  else if (depth < 0 || depth > DEEPEST)
    console.warn("Prop 'depth' supplied to 'Elevation must be within 0 and 24 range");
}

/** The shadow of a depth, for the styles of any element. */
export const getBoxShadow = (depth: number) => css`
  box-shadow: ${layersOf(depth)};
  transition: box-shadow 0.2s ease-in;
`;

function layersOf(depth: number): string {
  const row = Math.round(Math.min(Math.max(depth, 0), DEEPEST)) || 0;
  return SHADOWS[row]!.map(
    ([offset, blur, spread], layer) => `0 ${offset}px ${blur}px ${spread}px ${LAYER_COLORS[layer]}`,
  ).join(', ');
}

/** Umbra, penumbra and ambient light. */
const LAYER_COLORS = [0.16, 0.12, 0.09].map((opacity) => withOpacity(colors.ink, opacity));

/** By depth: vertical offset, blur and spread of the three layers, in pixels. */
// biome-ignore format: a depth a line.
const SHADOWS: readonly (readonly [number, number, number])[][] = [
  [[0, 0, 0], [0, 0, 0], [0, 0, 0]],
  [[2, 1, -1], [1, 1, 0], [1, 3, 0]],
  [[3, 1, -2], [2, 2, 0], [1, 5, 0]],
  [[3, 3, -2], [3, 4, 0], [1, 8, 0]],
  [[2, 4, -1], [4, 5, 0], [1, 10, 0]],
  [[3, 5, -1], [5, 8, 0], [1, 14, 0]],
  [[3, 5, -1], [6, 10, 0], [1, 18, 0]],
  [[4, 5, -2], [7, 10, 1], [2, 16, 1]],
  [[5, 5, -3], [8, 10, 1], [3, 14, 2]],
  [[5, 6, -3], [9, 12, 1], [3, 16, 2]],
  [[6, 6, -3], [10, 14, 1], [4, 18, 3]],
  [[6, 7, -4], [11, 15, 1], [4, 20, 3]],
  [[7, 8, -4], [12, 17, 2], [5, 22, 4]],
  [[7, 8, -4], [13, 19, 2], [5, 24, 4]],
  [[7, 9, -4], [14, 21, 2], [5, 26, 4]],
  [[8, 9, -5], [15, 22, 2], [6, 28, 5]],
  [[8, 10, -5], [16, 24, 2], [6, 30, 5]],
  [[8, 11, -5], [17, 26, 2], [6, 32, 5]],
  [[9, 11, -5], [18, 28, 2], [7, 34, 6]],
  [[9, 12, -6], [19, 29, 2], [7, 36, 6]],
  [[10, 13, -6], [20, 31, 3], [8, 38, 7]],
  [[10, 13, -6], [21, 33, 3], [8, 40, 7]],
  [[10, 14, -6], [22, 35, 3], [8, 42, 7]],
  [[11, 14, -7], [23, 36, 3], [9, 44, 8]],
  [[11, 15, -7], [24, 38, 3], [9, 46, 8]],
];
