import type { ComponentProps, MouseEvent } from 'react';
import { open } from '~/native/links';
import { type ColorProps, colorsMixin, type FontProps, fontsMixin } from '../mixins';
import { styled } from '../styled';

const Anchor = styled.a<ColorProps & FontProps>`
  ${fontsMixin}
  ${colorsMixin}
`;

type LinkProps = Omit<ComponentProps<typeof Anchor>, 'onClick' | 'target'> & { readonly href: string };

/** Opens an outside page in the system's browser; the application stays where it is. */
export function Link({ href, color = 'primary', ...others }: LinkProps) {
  const follow = (event: MouseEvent) => {
    event.preventDefault();
    open(href);
  };
  return <Anchor {...others} href={href} color={color} target="_system" onClick={follow} />;
}
