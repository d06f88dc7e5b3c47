import {
  type ComponentPropsWithRef,
  type CSSProperties,
  type ElementType,
  type RefCallback,
  useCallback,
  useLayoutEffect,
  useRef,
} from 'react';

/** A value that moves by itself. Whoever shows it listens, so that nothing has to render again. */
export type Animated<Value extends string | number = string | number> = {
  readonly get: () => Value;
  readonly subscribe: (listener: () => void) => () => void;
};

/** The same movement in another form: `convert(x, (px) => `translateX(${px}px)`)`. */
export const convert = <From extends string | number, To extends string | number>(
  value: Animated<From>,
  change: (value: From) => To,
): Animated<To> => ({ get: () => change(value.get()), subscribe: value.subscribe });

export type AnimatedStyle = { readonly [Name in keyof CSSProperties]: CSSProperties[Name] | Animated };

type Moving<Target extends ElementType> = Omit<ComponentPropsWithRef<Target>, 'ref' | 'style'> & {
  readonly ref?: RefCallback<HTMLElement>;
  readonly style?: AnimatedStyle;
};

/** Lets an element's style hold moving values. While they move, its style changes and nothing else. */
export const withMotion =
  <Target extends ElementType>(target: Target) =>
  (props: Moving<Target>) => <MovingElement {...props} target={target} />;

function MovingElement({
  target: Target,
  style = {},
  ref,
  ...others
}: Moving<'div'> & { target: ElementType }) {
  const element = useRef<HTMLElement>(null);
  const attach = useCallback(
    (node: HTMLElement) => {
      element.current = node;
      return ref?.(node);
    },
    [ref],
  );

  const moving = Object.entries(style).filter((entry): entry is [string, Animated] => isAnimated(entry[1]));
  useLayoutEffect(() => {
    const ends = moving.map(([name, value]) =>
      value.subscribe(() => Object.assign(element.current!.style, { [name]: value.get() })),
    );
    return () => ends.forEach((end) => void end());
  });

  const current = Object.fromEntries(moving.map(([name, value]) => [name, value.get()]));
  return <Target {...others} ref={attach} style={{ ...style, ...current }} />;
}

const isAnimated = (value: unknown): value is Animated => typeof value === 'object' && value !== null;
