import { type ComponentProps, useEffect } from 'react';
import { keyframes } from 'styled-components';
import { withOpacity } from '~/lib/color';
import { Spinner } from '../../atoms/Spinner';
import { styled } from '../../styled';
import { FullTemplate } from '../../templates/FullTemplate';
import { colors } from '../../theme/colors';
import { elevationOffset216 } from '../../theme/elevationOffsets';

const appear = keyframes`
  from { opacity: 0; }
`;

const Screen = styled(FullTemplate)<{ readonly solid: boolean }>`
  position: fixed;
  z-index: ${elevationOffset216};
  top: 0;
  left: 0;
  /* What is quickly done hardly shows it. */
  animation: ${appear} 0.3s ease-in;
  background: ${({ solid }) => {
    const opacity = solid ? 1 : 0.75;
    return `linear-gradient(${withOpacity(colors.secondary900, opacity)}, ${withOpacity(colors.secondary700, opacity)})`;
  }};
`;

type LoaderProps = Omit<ComponentProps<typeof Screen>, 'solid' | 'children'> & {
  /** Nothing shows through. */
  readonly solid?: boolean;
};

/** Covers the screen and takes every touch while something is under way. No key leads to what lies below. */
export function Loader({ solid = false, visible = true, ...others }: LoaderProps) {
  useEffect(() => {
    if (!visible) return;
    // Another Enter would press the same button again.
    (document.activeElement as HTMLElement | null)?.blur();
    window.addEventListener('keydown', keepFocus);
    return () => window.removeEventListener('keydown', keepFocus);
  }, [visible]);
  return (
    <Screen solid={solid} visible={visible} {...others}>
      <Spinner data-hook="loader" />
    </Screen>
  );
}

function keepFocus(event: KeyboardEvent): void {
  if (event.key === 'Tab') event.preventDefault();
}
