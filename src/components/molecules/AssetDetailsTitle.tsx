/*
 * Sets a caption at the left and, if `icon` is given, a small icon at the right end of the same
 * row, both in one colour.
 */
import { Caption } from '../atoms/Caption';
import { Flex } from '../atoms/Flex';
import { Icon, type IconName } from '../atoms/Icon/Icon';
import type { ColorKey } from '../theme/colors';

type AssetDetailsTitleProps = {
  readonly children: string;
  readonly icon?: IconName;
  readonly color?: ColorKey;
};

/** The heading of a section on an asset's page. */
export const AssetDetailsTitle = ({ children, icon, color = 'ink700' }: AssetDetailsTitleProps) => (
  <Flex direction="row" justifyContent="space-between">
    <Caption color={color}>{children}</Caption>
    {icon && <Icon icon={icon} color={color} fontSize="sizeIconSmall" />}
  </Flex>
);
