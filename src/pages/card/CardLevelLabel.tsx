import { Flex } from '~/components/atoms/Flex';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import type { CardLevel } from '~/store/cards/records';
import { translate } from '~/translations';

const GRADIENTS = {
  basic: '#12b29f, #63bdff',
  vip: '#9f2ad7, #a8177f',
  black: '#4c6c7a, #638d9f',
} as const satisfies Record<CardLevel, string>;

const Label = styled(Flex)<{ readonly isCurrent: boolean }>`
  gap: 8px;
  ${({ isCurrent }) => isCurrent && `color: ${colors.primary}; font-weight: bold;`}
`;

/** A small card in the colours of the level. */
const Swatch = styled.div<{ readonly level: CardLevel }>`
  width: 20px;
  height: 13px;
  border-radius: 2px;
  background-image: linear-gradient(135deg, ${({ level }) => GRADIENTS[level]});
`;

/** A level by its colours and its name. */
export const CardLevelLabel = ({
  level,
  isCurrent,
}: {
  readonly level: CardLevel;
  /** The user has it. */
  readonly isCurrent: boolean;
}) => (
  <Label direction="row" alignItems="center" isCurrent={isCurrent}>
    <Swatch level={level} />
    {translate(`card.cards.${level}.name`)}
  </Label>
);
