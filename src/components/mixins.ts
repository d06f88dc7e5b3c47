import { css, type DefaultTheme, type Interpolation } from 'styled-components';
import { curry } from '~/lib/curry';
import { lookUp } from '~/lib/ownKey';
import { get } from '~/lib/path';
import type { ColorKey } from './theme/colors';
import type { EasingKey } from './theme/easings';
import type { FontKey } from './theme/fonts';

// Style values turn an element's properties and the theme into what its styles need, at each render. What leads to
// nothing leaves the visual property unset.

type ElementProps = { readonly theme: DefaultTheme };
type StyleValue = (props: ElementProps) => Interpolation<object>;

const read = (props: unknown, name: unknown): unknown => (props as Record<string, unknown>)[name as string];

export type ThemePath = `colors.${ColorKey}` | `fonts.${FontKey}` | `easings.${EasingKey}`;

/** The theme's value at a path such as "colors.ink200". */
export function getFromTheme(path: ThemePath, fallback?: string | number): StyleValue {
  const keys = path.split('.');
  return ({ theme }) => get(theme, keys, fallback);
}

/** The theme's value under the key that a property of the element holds. */
const getFromProps =
  (table: 'colors' | 'fonts', propName: string, fallback?: string): StyleValue =>
  (props) => {
    const key = read(props, propName);
    return lookUp(props.theme?.[table] ?? {}, key === undefined ? fallback : key);
  };

export const getFromColors = (propName: string, fallback?: ColorKey): StyleValue =>
  getFromProps('colors', propName, fallback);

export const getFromFonts = (propName: string, fallback?: FontKey): StyleValue =>
  getFromProps('fonts', propName, fallback);

type Ternary<Value> = {
  (property: string, truthy: Value, falsy: Value): StyleValue;
  (property: string): (truthy: Value, falsy: Value) => StyleValue;
};

/**
 * One of two values, depending on a property of the element.
 *
 * @example
 * height: ${ternary('isActive', '2px', '1px')};
 */
export const ternary = curry(4, (property, truthy, falsy, props) =>
  read(props, property) ? truthy : falsy,
) as Ternary<Interpolation<object>>;

/** The same with theme paths: `ternaryFromTheme('disabled', 'colors.ink200', 'colors.ink500')`. */
export const ternaryFromTheme = curry(4, (property, truthy, falsy, props) =>
  getFromTheme((read(props, property) ? truthy : falsy) as ThemePath)(props as ElementProps),
) as Ternary<ThemePath>;

export type ColorProps = {
  readonly backgroundColor?: ColorKey;
  /** `null` and `false` keep the colour of the surrounding text. */
  readonly color?: ColorKey | null | false;
};

export const colorsMixin = css`
  background-color: ${getFromColors('backgroundColor')};
  color: ${getFromColors('color')};
`;

export type FontProps = {
  readonly fontFamily?: FontKey;
  readonly fontWeight?: FontKey;
  readonly fontSize?: FontKey;
};

export const fontsMixin = css`
  font-family: ${getFromFonts('fontFamily', 'primary')};
  font-weight: ${getFromFonts('fontWeight', 'weightRegular')};
  font-size: ${getFromFonts('fontSize', 'sizeBase')};
`;

// A later one wins over an earlier one on the same side.
const MARGINS = {
  mt: ['top'],
  mb: ['bottom'],
  mr: ['right'],
  ml: ['left'],
  mx: ['right', 'left'],
  my: ['top', 'bottom'],
  ma: ['right', 'left', 'top', 'bottom'],
} as const;

/** Numbers are pixels, texts are taken as they are. 0 sets nothing, "0" sets a margin of zero. */
export type MarginProps = { readonly [Name in keyof typeof MARGINS]?: number | string | false };

export const marginsMixin = (props: MarginProps): string =>
  Object.entries(MARGINS)
    .map(([name, sides]) => {
      const margin = props[name as keyof MarginProps];
      const length = typeof margin === 'number' ? `${margin}px` : margin;
      return margin ? sides.map((side) => `margin-${side}: ${length};`).join('') : '';
    })
    .join('');

export type CssProps = ColorProps & FontProps & MarginProps;

export const cssMixin = css<MarginProps>`
  ${fontsMixin}
  ${colorsMixin}
  ${marginsMixin}
`;

/** Defines, for the element and what lies in it, how far the device's own controls reach in from the bottom. */
export const safeAreaInsetsVariables = css`
  --safe-area-inset-bottom: env(safe-area-inset-bottom, 0px);
`;

export const safeAreaInsetBottom = 'var(--safe-area-inset-bottom)';

/** Keeps clear of the device's own controls at the bottom, by so much more. */
export const clearOfSafeArea = (more = '0px') => css`
  ${safeAreaInsetsVariables}
  padding-bottom: calc(${more} + ${safeAreaInsetBottom});
`;
