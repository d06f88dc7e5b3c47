/*
 * Draws the card for one kind of market. The type picks the header picture from TYPES and also
 * forms the keys of the title and description. The footer has two forms: a row of overlapping
 * icons with an arrow when enabled, or a chip when not. The remaining props go to the Card after
 * the defaults, so a caller can override the style or add a click handler.
 */
import type { ComponentProps } from 'react';
import { Body } from '~/components/atoms/Body';
import { Chip } from '~/components/atoms/Chip';
import { getBoxShadow } from '~/components/atoms/Elevation';
import { Flex } from '~/components/atoms/Flex';
import { Heading } from '~/components/atoms/Heading';
import { Icon } from '~/components/atoms/Icon/Icon';
import { Picture } from '~/components/atoms/Picture';
import { Card } from '~/components/molecules/Card';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { isOldAndroid } from '~/native/device';
import { translate } from '~/translations';
import { TYPES } from './marketTypes';

/**
 * Further icons are only counted: 8 icons give five badges and '+3', while exactly 5 give no
 * count.
 */
const MAX_NUMBER_OF_ICONS = 5;
/** By how many pixels each icon overlaps the one before. */
const ICONS_OFFSET = 12;

/**
 * Holds the size and cropping of the picture; the picture itself is set inline, since it depends
 * on the type.
 */
const Header = styled(Flex)`
  height: 104px;
  padding: 0 16px;
  background-position: center;
  background-size: cover;
  text-align: center;
`;

const Footer = styled(Flex)`
  min-height: 40px;
  padding: 0 16px 16px;
`;

/**
 * The relative position is what lets the inline left offset work. Each badge moves by 12 pixels
 * more than the one before: 0, -12, -24, -36, -48. The z-index falls from 5 to 1, so earlier
 * badges lie on top. The count moves by only -36, which leaves it 12 pixels clear of the fifth
 * badge.
 */
const Badge = styled(Picture)`
  position: relative;
  width: 32px;
  height: 32px;
  padding: 4px;
  border-radius: 50%;
  background-color: ${colors.white};
  ${getBoxShadow(2)}
`;

type ExchangeSelectionCardProps = Omit<ComponentProps<typeof Card>, 'children'> & {
  /**
   * Must be a key of TYPES, and needs texts under the same name in the translations.
   */
  readonly type?: keyof typeof TYPES;
  /** Of the assets that are traded. */
  readonly icons?: readonly (string | undefined)[];
  /**
   * Changes the footer only. A click handler is passed to the Card either way, so the caller
   * decides what a tap on a disabled card does.
   */
  readonly enabled?: boolean;
};

/** A kind of market, with what it trades; or the promise of one. */
export const ExchangeSelectionCard = ({
  type = 'hybrid',
  icons = [],
  enabled = true,
  ...others
}: ExchangeSelectionCardProps) => (
  <Card
    depth={2}
    backgroundColor="white"
    flex={flexOfOldAndroid()}
    style={{ width: '100%', borderRadius: 8 }}
    {...others}
  >
    <Header justifyContent="center" alignItems="center" style={{ backgroundImage: TYPES[type].header }}>
      <Heading level={5} color="white" style={{ margin: 0 }}>
        {translate(`exchange.selection.${type}.title`)}
      </Heading>
    </Header>
    <Body level={2} color="ink700" style={{ margin: 16, flex: flexOfOldAndroid() }}>
      {translate(`exchange.selection.${type}.description`)}
    </Body>
    <Footer direction="row" alignItems="center">
      {enabled ? (
        <>
          {icons.slice(0, MAX_NUMBER_OF_ICONS).map((icon, place) => (
            <Badge
              // biome-ignore lint/suspicious/noArrayIndexKey: a picture may be missing or occur twice.
              key={place}
              src={icon || 'data:'}
              style={{ left: -ICONS_OFFSET * place, zIndex: MAX_NUMBER_OF_ICONS - place }}
            />
          ))}
          {icons.length > MAX_NUMBER_OF_ICONS && (
            <span style={{ position: 'relative', left: -ICONS_OFFSET * (MAX_NUMBER_OF_ICONS - 2) }}>
              +{icons.length - MAX_NUMBER_OF_ICONS}
            </span>
          )}
          <Icon icon="arrow_forward" color="ink500" style={{ marginLeft: 'auto' }} />
        </>
      ) : (
        <Chip variant="primaryText">{translate('exchange.selection.coming_soon')}</Chip>
      )}
    </Footer>
  </Card>
);

/** Its columns would shrink what they hold. */
const flexOfOldAndroid = () => (isOldAndroid() ? '1 0 auto' : undefined);
