import type { ComponentProps, ReactNode } from 'react';
import { keyframes } from 'styled-components';
import { translate } from '~/translations';
import { Caption } from '../atoms/Caption';
import { Toggle } from '../atoms/Toggle';
import { useTouched } from '../hooks/useTouched';
import { ActionButton } from '../molecules/ActionButton';
import { Card } from '../molecules/Card';
import { HoldingLine, HoldingRow } from '../molecules/HoldingRow';
import { IconCaption } from '../molecules/IconCaption';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { easings } from '../theme/easings';

const Section = styled.div`
  padding: 8px 16px;
  border-top: 1px solid ${colors.ink200};
`;

/** The way that a finger is to take. */
const drawLeft = keyframes`
  0% { transform: translateX(12px); opacity: 0; }
  50% { opacity: 1; }
  100% { transform: translateX(-12px); opacity: 0; }
`;

const drawingLeft = {
  name: drawLeft,
  duration: '1.3s',
  iterationCount: 'infinite',
  easing: easings.easeInOutCubic,
};

type AssetCardProps = Omit<ComponentProps<typeof Card>, 'children'> & {
  readonly symbol: string;
  readonly name: string;
  /** In whole units, as it is shown. */
  readonly value: string;
  /** In the reference currency. */
  readonly convertedValue?: string | null;
  readonly currency?: string;
  readonly icon?: string;
  /** A token that nobody vouches for: what it calls itself, and what it claims to be worth, are not repeated. */
  readonly unknown?: boolean;
  /** A hint stands in place of the balance until the card is swiped, for users who never did so. */
  readonly showSwipeToBuy?: boolean;
  readonly alreadySwiped?: boolean;
  readonly swiped?: boolean;
  /** A remark on the balance. */
  readonly bottomText?: string | false;
  readonly bottomComponent?: ReactNode;
};

/** What the personal wallet holds of one asset. */
export function AssetCard({
  symbol,
  name,
  value,
  convertedValue,
  currency = '',
  icon,
  unknown = false,
  showSwipeToBuy = false,
  alreadySwiped = true,
  swiped = false,
  bottomText,
  bottomComponent,
  ...others
}: AssetCardProps) {
  const wasSwiped = useTouched(swiped);
  const balance = (
    <>
      <HoldingLine color="ink" data-hook="card-value">
        {value}
      </HoldingLine>
      {!unknown && convertedValue && (
        <Caption color="ink500" data-hook="card-converted-value">{`${convertedValue} ${currency}`}</Caption>
      )}
    </>
  );
  return (
    <Card backgroundColor="white" style={{ width: '100%' }} data-hook={`card-${symbol}`} {...others}>
      <HoldingRow
        icon={icon}
        symbol={symbol}
        title={unknown ? translate('shared.not_verified') : symbol}
        name={name}
      >
        {showSwipeToBuy && !alreadySwiped ? (
          <Toggle
            alignItems="flex-end"
            expression={!wasSwiped}
            truthy={
              <ActionButton
                icon="swipe_left"
                variant="primary"
                iconAnimation={drawingLeft}
                isCompact
                noRipple
              >
                Swipe to buy
              </ActionButton>
            }
            falsy={balance}
          />
        ) : (
          balance
        )}
      </HoldingRow>
      {bottomText && (
        <Section>
          <IconCaption>{bottomText}</IconCaption>
        </Section>
      )}
      {bottomComponent && <Section>{bottomComponent}</Section>}
    </Card>
  );
}
