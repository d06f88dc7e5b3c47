import { type ComponentProps, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { css } from 'styled-components';
import { Button } from '../atoms/Button';
import { Flex } from '../atoms/Flex';
import type { IconReference } from '../atoms/Icon/Icon';
import { innerFocusRing } from '../focus';
import { type ColorProps, colorsMixin, type MarginProps, marginsMixin } from '../mixins';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import type { FontKey } from '../theme/fonts';
import { withoutHandlers } from '../withoutHandlers';
import { IconButton } from './IconButton';

const variants = {
  primary: { button: 'white', color: 'ink700', backgroundColor: 'white', line: 'ink100' },
  secondary: {
    button: 'secondary',
    color: 'secondary300',
    backgroundColor: 'secondary',
    line: 'secondary600',
  },
} as const;

const Bar = styled.div<ColorProps & MarginProps>`
  ${colorsMixin}
  ${marginsMixin}
  position: relative;
  overflow-x: hidden;
`;

const TabBox = styled.div`
  display: flex;
  flex: 1 1 auto;
  justify-content: center;
  cursor: pointer;
`;

const buttonStyle = css<{ readonly buttonHeight: number }>`
  height: ${({ buttonHeight }) => buttonHeight}px;
  border-radius: 0;
  font-size: 14px;
  text-align: center;
  &:focus-visible {
    ${innerFocusRing}
    box-shadow: none;
  }
`;

const TabButton = styled(Button)<{ readonly buttonHeight: number }>`
  ${buttonStyle}
`;

const IconTabButton = styled(IconButton)<{ readonly buttonHeight: number }>`
  ${buttonStyle}
`;

const Cursor = styled.div`
  position: relative;
  z-index: 1;
  background-color: ${colors.primary};
  transition: 0.3s ease;
  transition-property: transform, width;
`;

const Line = styled.div`
  height: 1px;
  margin-top: -1px;
`;

export type Tab = {
  /** The label, by which the owner knows the tab. One with other content goes by its place. */
  readonly text?: string;
  readonly icon?: IconReference | '';
  /** Drawn in place of the text. */
  readonly children?: ReactNode;
};

type TabsProps = Omit<ComponentProps<typeof Bar>, 'children'> & {
  readonly tabs?: readonly Tab[];
  readonly active?: number;
  readonly variant?: keyof typeof variants;
  readonly onTabClick?: (text: string | undefined, index: number) => void;
  readonly fontSize?: FontKey;
  /** In pixels, like the next one. */
  readonly buttonHeight?: number;
  readonly cursorSize?: number;
  readonly noPadding?: boolean;
};

/** A row of tabs with a cursor under the active one. The owner changes `active`. */
export function Tabs({
  tabs = [],
  active = 0,
  variant = 'primary',
  onTabClick,
  fontSize,
  buttonHeight = 48,
  cursorSize = 2,
  noPadding = false,
  ...others
}: TabsProps) {
  const { button, color, backgroundColor, line } = variants[variant];
  const row = useRef<HTMLDivElement>(null);
  const [cursor, setCursor] = useState({ left: 0, width: 0 });

  useLayoutEffect(() => {
    const box = row.current!.children[active] as HTMLElement | undefined;
    if (!box) return;
    // It tells of the first size too. A label may change, and a phone be turned.
    const observer = new ResizeObserver(() => setCursor({ left: box.offsetLeft, width: box.offsetWidth }));
    observer.observe(box);
    return () => observer.disconnect();
  }, [active]);

  return (
    <Bar backgroundColor={backgroundColor} {...others}>
      <Flex ref={row} direction="row">
        {tabs.map(({ text, icon = '', children = text }, index) => {
          const look = {
            variant: button,
            color: index === active ? undefined : color,
            backgroundColor: 'transparent' as const,
            'data-hook': `tab-button-${index}`,
            'aria-current': index === active,
            buttonHeight,
            noPadding,
            fontSize,
          };
          return (
            <TabBox
              key={text ?? index}
              {...withoutHandlers(others)}
              onClick={() => onTabClick?.(text, index)}
            >
              {icon ? (
                <IconTabButton {...look} icon={icon} iconColor="primary" iconSize="sizeIconSmall" right>
                  {children}
                </IconTabButton>
              ) : (
                <TabButton {...look}>{children}</TabButton>
              )}
            </TabBox>
          );
        })}
      </Flex>
      <Cursor
        style={{
          height: cursorSize || 2,
          width: cursor.width,
          transform: `translateX(${cursor.left}px)`,
        }}
      />
      <Line style={{ backgroundColor: colors[line] }} />
    </Bar>
  );
}
