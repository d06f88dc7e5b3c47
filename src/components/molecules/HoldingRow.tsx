import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { css } from 'styled-components';
import { Caption } from '../atoms/Caption';
import { Flex } from '../atoms/Flex';
import { Icon } from '../atoms/Icon/Icon';
import { Picture } from '../atoms/Picture';
import { Subtitle } from '../atoms/Subtitle';
import { styled } from '../styled';

/** In pixels: of a card that has no more than this row, and from one card to the next. */
export const CARD_HEIGHT = 64;
export const CARD_MARGIN = 8;

const Row = styled(Flex)`
  gap: 16px;
  min-height: ${CARD_HEIGHT}px;
  padding: 8px 16px;
`;

/** A long name gives way to a long amount, as far as most symbols still fit. */
const Names = styled(Flex)`
  min-width: 44px;
`;

const Figures = styled(Flex)`
  max-width: 60%;
  margin-left: -8px;
  text-align: right;
  overflow-wrap: anywhere;
`;

/** The first line on either side, the name and the amount. */
export const HoldingLine = styled(Subtitle)`
  margin: 0;
  line-height: 1.4;
`;

const ending = css`
  overflow: hidden;
  text-overflow: ellipsis;
  white-space: nowrap;
`;

const Title = styled(HoldingLine)`
  ${ending}
`;

const Name = styled(Caption)`
  ${ending}
`;

type HoldingRowProps = {
  /** The address of its picture, or what is drawn instead. */
  readonly icon?: string | ReactElement;
  readonly symbol: string;
  /** In place of the symbol, which then only describes the picture. */
  readonly title?: string;
  readonly name: ReactNode;
  /** How much there is of it. */
  readonly children: ReactNode;
};

/** Which asset a wallet holds, and how much of it. */
export const HoldingRow = ({ icon, symbol, title = symbol, name, children }: HoldingRowProps) => (
  <Row direction="row" alignItems="center">
    {isValidElement(icon) ? (
      icon
    ) : icon ? (
      <Picture src={icon} alt={symbol} width={32} height={32} />
    ) : (
      <Icon icon="unknown_token" color="secondary400" fontSize="sizeIconLarge" />
    )}
    <Names flex="1 0 0">
      <Title color="ink" fontWeight="weightBold" data-hook="card-symbol">
        {title}
      </Title>
      <Name color="ink500" data-hook="card-name">
        {name}
      </Name>
    </Names>
    <Figures alignItems="flex-end">{children}</Figures>
  </Row>
);
