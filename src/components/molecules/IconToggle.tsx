import type { ComponentProps } from 'react';
import { Icon, type IconReference } from '../atoms/Icon/Icon';
import { Toggle } from '../atoms/Toggle';
import { pressable } from '../focus';

type IconToggleProps = Omit<ComponentProps<typeof Toggle>, 'truthy' | 'falsy'> & {
  readonly truthyIcon: IconReference;
  readonly falsyIcon: IconReference;
  /** For both icons. */
  readonly iconProps?: Partial<ComponentProps<typeof Icon>>;
};

export function IconToggle({ truthyIcon, falsyIcon, iconProps, ...others }: IconToggleProps) {
  const shared = { ...iconProps, ...pressable(iconProps?.onClick) };
  return (
    <Toggle
      truthy={<Icon {...shared} icon={truthyIcon} />}
      falsy={<Icon {...shared} icon={falsyIcon} />}
      {...others}
    />
  );
}
