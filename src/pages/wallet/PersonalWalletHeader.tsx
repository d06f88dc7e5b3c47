import { Flex } from '~/components/atoms/Flex';
import { IconButton } from '~/components/molecules/IconButton';
import { AppHeader } from '~/components/organisms/AppHeader';
import { styled } from '~/components/styled';
import { translate } from '~/translations';

/** On the smallest phones both have room in all languages, but not with wide margins. */
const Buttons = styled(Flex)`
  gap: 8px;
  padding: 0 8px;
  @media (max-width: 359px) {
    & > * {
      padding: 0 10px;
    }
  }
`;

type PersonalWalletHeaderProps = {
  readonly totalSum: string;
  readonly currency: string;
  /** Without it there is nothing to swap. */
  readonly onSwapClick?: () => void;
  readonly onBuyClick: () => void;
};

/** What the personal wallet is worth, and how to make something else of it, or more. */
export const PersonalWalletHeader = ({
  totalSum,
  currency,
  onSwapClick,
  onBuyClick,
}: PersonalWalletHeaderProps) => (
  <AppHeader totalSum={totalSum} currency={currency}>
    <Buttons direction="row" wrap="wrap" justifyContent="center" mt={16}>
      {onSwapClick && (
        <IconButton
          icon="cached"
          iconColor="primary"
          variant="outlineWhite"
          onClick={onSwapClick}
          data-hook="swap-button"
        >
          {translate('shared.swap')}
        </IconButton>
      )}
      <IconButton
        icon="add_circle"
        iconColor="secondary"
        variant="white"
        onClick={onBuyClick}
        data-hook="buy-button"
      >
        {translate('shared.buy')}
      </IconButton>
    </Buttons>
  </AppHeader>
);
