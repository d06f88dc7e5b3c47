import type { ComponentProps } from 'react';
import { Body } from '../../atoms/Body';
import { Elevation } from '../../atoms/Elevation';
import { Icon, type IconReference } from '../../atoms/Icon/Icon';
import { besideColumn } from '../../column';
import { asButton } from '../../focus';
import { styled } from '../../styled';
import type { ColorKey } from '../../theme/colors';
import { colors } from '../../theme/colors';
import { easings } from '../../theme/easings';
import { elevationOffset210 } from '../../theme/elevationOffsets';

const Card = styled(Elevation)<{ readonly show: boolean }>`
  display: flex;
  justify-content: flex-start;
  position: absolute;
  z-index: ${elevationOffset210};
  top: 16px;
  right: calc(16px + ${besideColumn});
  left: calc(16px + ${besideColumn});
  min-height: 48px;
  padding: 8px 16px;
  border-radius: 4px;
  background-color: ${colors.white};
  cursor: pointer;
  user-select: none;
  transform: translateY(${({ show }) => (show ? '0' : '-200%')});
  transition: transform 300ms ${easings.easeOutQuad};
`;

const Text = styled(Body)`
  min-width: 0;
  overflow-wrap: anywhere;
`;

type SnackbarProps = Omit<ComponentProps<typeof Card>, 'color' | 'show' | 'children'> & {
  readonly text: string;
  readonly icon?: IconReference | null;
  /** Of the icon. */
  readonly color?: ColorKey;
  /** It slides in and out. */
  readonly show?: boolean;
};

/** A short notice at the top of the screen. */
export const Snackbar = ({ text, icon, color = 'ink', show = false, ...others }: SnackbarProps) => (
  <Card depth={12} direction="row" role="status" show={show} {...others}>
    {icon && <Icon icon={icon} color={color} mr={16} />}
    <Text level={2} mt="0" mb="0" {...(show && others.onClick && asButton)}>
      {text}
    </Text>
  </Card>
);
