import type { ComponentProps } from 'react';
import { Icon, type IconReference } from '../atoms/Icon/Icon';
import { Toggle } from '../atoms/Toggle';
import { styled } from '../styled';

/** It takes a thumb, and no more room than the icon. */
const ToggledIcon = styled(Icon)`
  position: relative;
  &::after {
    content: '';
    position: absolute;
    inset: min(0px, 50% - 20px);
  }
`;

type IconToggleProps = Omit<ComponentProps<typeof Toggle>, 'truthy' | 'falsy'> & {
  readonly truthyIcon: IconReference;
  readonly falsyIcon: IconReference;
  /** For both icons. */
  readonly iconProps?: Partial<ComponentProps<typeof Icon>>;
};

export const IconToggle = ({ truthyIcon, falsyIcon, iconProps, ...others }: IconToggleProps) => (
  <Toggle
    truthy={<ToggledIcon {...iconProps} icon={truthyIcon} />}
    falsy={<ToggledIcon {...iconProps} icon={falsyIcon} />}
    {...others}
  />
);
