import type { ComponentProps, KeyboardEvent } from 'react';
import { keyframes } from 'styled-components';
import { withOpacity } from '~/lib/color';
import { translate } from '~/translations';
import { Spinner } from '../../atoms/Spinner';
import { useLayer } from '../../hooks/useLayer';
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
  const screen = useLayer('loader', visible);
  return (
    <Screen
      ref={screen}
      role="progressbar"
      aria-label={translate('shared.please_wait')}
      tabIndex={-1}
      solid={solid}
      visible={visible}
      onKeyDown={keepFocus}
      {...others}
    >
      <Spinner data-hook="loader" />
    </Screen>
  );
}

function keepFocus(event: KeyboardEvent): void {
  if (event.key === 'Tab') event.preventDefault();
}
