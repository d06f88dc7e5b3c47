/*
 * Draws a Toggle whose two faces are icons of one look, differing only in their reference.
 */
import type { ComponentProps } from 'react';
import { Icon, type IconReference } from '../atoms/Icon/Icon';
import { Toggle } from '../atoms/Toggle';

type IconToggleProps = Omit<ComponentProps<typeof Toggle>, 'truthy' | 'falsy'> & {
  readonly truthyIcon: IconReference;
  readonly falsyIcon: IconReference;
  /** For both icons. */
  readonly iconProps?: Partial<ComponentProps<typeof Icon>>;
};

/**
 * `icon` follows the spread, so one inside `iconProps` replaces neither face.
 */
export const IconToggle = ({ truthyIcon, falsyIcon, iconProps, ...others }: IconToggleProps) => (
  <Toggle
    truthy={<Icon {...iconProps} icon={truthyIcon} />}
    falsy={<Icon {...iconProps} icon={falsyIcon} />}
    {...others}
  />
);
