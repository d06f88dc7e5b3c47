/*
 * Lets the user enter an order, review it in a sheet and confirm it with a password. The hook
 * useOrderForm holds the values and errors; the fields and chips change them through its enter
 * functions. Reviewing goes through submit, which opens the sheet by a callback. The summary and
 * the order sent both come from the same normalized values, converted to base units only on
 * confirmation. A buy spends the quote asset and a sale the base asset, and this one distinction
 * runs through the balance, the summary and the order.
 */
import { type KeyboardEvent, useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { Caption } from '~/components/atoms/Caption';
import { Chip } from '~/components/atoms/Chip';
import { Flex } from '~/components/atoms/Flex';
import { useFormInView } from '~/components/hooks/useFormInView';
import { AppBar } from '~/components/molecules/AppBar';
import { BareIconButton } from '~/components/molecules/IconButton';
import { UnlockSheetContainer } from '~/components/organisms/UnlockSheet/UnlockSheetContainer';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import type { Asset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { isNumber, makeFormats, normalizeOrder, type OrderSide, toBaseUnits } from '~/lib/orderTerms';
import type { OrderRequest } from '~/store/exchange/actions';
import { translate } from '~/translations';
import { NewOrderSummary } from './NewOrderSummary';
import { RoundedAmountField } from './RoundedAmountField';
import { useOrderForm } from './useOrderForm';

const Form = styled(Flex)`
  gap: 8px;
  padding: 16px;
`;

/** Beside the price, or below it where one of them would be broken. */
const Hint = styled(Flex)`
  gap: 4px;
  min-width: 0;
  overflow-wrap: anywhere;
`;

type NewOrderProps = {
  /**
   * Decides which asset is offered and which is wanted, and so which field the balance chip fills.
   */
  readonly orderType: OrderSide;
  readonly base: Asset;
  readonly quote: Asset;
  /** The best price of the other side, as text. */
  readonly initialPrice: string;
  /** As a fraction of the total. */
  readonly feeRate: number;
  /** The least total, in whole units. */
  readonly minOrder: string;
  /** What the trading wallet has to spend, in whole units. */
  readonly maxAmount: string;
  /**
   * When false, reviewing is blocked even if the form is valid, but the fields can still be
   * edited.
   */
  readonly isOnline?: boolean;
  readonly onBackClick: () => void;
  readonly onInfoClick: () => void;
  /** Places the order, and answers whether it stands or may stand. */
  readonly onConfirm: (order: OrderRequest) => Promise<boolean>;
};

/** Where the user enters an order and confirms it. */
export function NewOrder({
  orderType,
  base,
  quote,
  initialPrice,
  feeRate,
  minOrder,
  maxAmount,
  isOnline = true,
  onBackClick,
  onInfoClick,
  onConfirm,
  ...others
}: NewOrderProps) {
  // The sheet opens through a successful review, and closes when the user dismisses it or the
  // order is accepted.
  const [showSummary, setShowSummary] = useState(false);
  const isBuy = orderType === 'BUY';
  // Made once from the first price. A best price that changes later does not switch the formats
  // while the user is typing.
  const [formats] = useState(() => makeFormats(initialPrice));
  const { price: formatPrice, amount: formatAmount, signed: formatSigned } = formats;
  const { values, errors, enterAmount, enterTotal, enterPrice, startTyping, canSubmit, submit } =
    useOrderForm(initialPrice, { side: orderType, base, quote, minOrder, maxAmount, formatAmount });
  // Text that is not a number, such as an empty field, counts as 0. A total of 200 at a rate of
  // 0.0025 gives 0.5. Without an argument toFixed keeps all digits and avoids exponents such as
  // 1e-7.
  const fee = formatAmount(new BigNumber(isNumber(values.total) ? values.total : 0).times(feeRate).toFixed());
  // Worked out on each render, so the sheet and the confirmation use the same figures. The fee
  // above is taken from the entered total instead.
  const normalized = normalizeOrder(orderType, values, maxAmount, { base, quote });
  // The asset the user gives away; its symbol labels the balance and the amount to give in the
  // summary.
  const spent = isBuy ? quote : base;

  // One condition for both the button and the Enter key, so the key cannot get past a disabled
  // button.
  const canReview = isOnline && canSubmit;
  // The sheet is opened from the callback, so it stays closed unless submit calls it.
  const review = () => submit(() => setShowSummary(true));
  // Reacts only to Enter in an input. On a chip or an icon button the same key presses that
  // control and must not start the review as well.
  const reviewWithEnter = ({ key, target }: KeyboardEvent) => {
    if (key === 'Enter' && target instanceof HTMLInputElement && canReview) review();
  };

  // Called by the unlock sheet with the password, which is passed on with the order and not stored
  // in this component.
  const confirm = async (password: string) => {
    // Each amount is scaled by the decimals of its own asset: 1.5 of an asset with 6 decimals
    // becomes 1500000.
    const amounts = {
      base: toBaseUnits(normalized.amount, base.decimals),
      quote: toBaseUnits(normalized.total, quote.decimals),
    };
    // Buying 10 base for a total of 20 quote offers the 20 and wants the 10; selling swaps the
    // two. The const assertions keep the names as literal types, so they can index the objects.
    const [offer, want] = isBuy ? (['quote', 'base'] as const) : (['base', 'quote'] as const);
    // Uses the same keys as the amounts, so an address and its value cannot come from different
    // assets.
    const addresses = { base: base.address, quote: quote.address };
    // On false the sheet stays open and the user can try again. If the promise rejects, the line
    // that closes the sheet is not reached either.
    const mayStand = await onConfirm({
      offerAddress: addresses[offer],
      offerValue: amounts[offer],
      wantAddress: addresses[want],
      wantValue: amounts[want],
      password,
    });
    // Or it would ask once more for what has been done.
    if (mayStand) setShowSummary(false);
  };

  // Change events bubble up from the fields, so one handler on the form notices typing in any of
  // them. The chips show rounded figures but enter the full ones: the price chip the whole initial
  // price, and the balance chip the whole balance, as the total on a buy and as the amount on a
  // sale.
  return (
    <FlexTemplate
      appBar={
        <AppBar
          variant="secondary"
          leftIcons={[{ icon: 'chevron_left', onClick: onBackClick }]}
          title={`${translate(isBuy ? 'exchange.shared.buy' : 'exchange.shared.sell')}\u00a0${base.symbol}`}
        />
      }
      callToAction={
        <Button block disabled={!canReview} onClick={review} data-hook="review-order-button">
          {translate('exchange.orders.review_order')}
        </Button>
      }
      hasSheetOpen={showSummary}
      {...others}
    >
      <Form
        ref={useFormInView<HTMLDivElement>()}
        onChange={startTyping}
        onKeyDown={reviewWithEnter}
        data-hook="new-order-page-wrapper"
      >
        <Flex direction="row" wrap="wrap" mb={8} style={{ gap: 8 }}>
          <Hint flex="1 1 auto" alignItems="flex-start">
            <Caption color="ink500">
              {translate(isBuy ? 'exchange.orders.lowest_ask' : 'exchange.orders.highest_bid')}
            </Caption>
            <Chip variant="outline" onClick={() => enterPrice(initialPrice)}>
              {`${formatPrice(initialPrice, BigNumber.ROUND_HALF_UP)} ${quote.symbol}`}
            </Chip>
          </Hint>
          <Hint flex="1 1 auto" alignItems="flex-start">
            <Caption color="ink500">{translate('exchange.orders.your_balance')}</Caption>
            <Chip variant="outline" onClick={() => (isBuy ? enterTotal(maxAmount) : enterAmount(maxAmount))}>
              {`${formatAmount(maxAmount)} ${spent.symbol}`}
            </Chip>
          </Hint>
        </Flex>
        <RoundedAmountField
          name="amount"
          label={translate('shared.amount')}
          unit={base.symbol}
          value={values.amount}
          error={errors.amount}
          formatAmount={formatAmount}
          onUpdate={enterAmount}
          data-hook="amount-field"
        />
        <RoundedAmountField
          name="price"
          label={translate('exchange.shared.price')}
          unit={quote.symbol}
          value={values.price}
          error={errors.price}
          formatAmount={formatPrice}
          keepOriginalValue={false}
          onUpdate={enterPrice}
          data-hook="price-field"
        />
        <RoundedAmountField
          name="total"
          label={translate('shared.total')}
          unit={quote.symbol}
          value={values.total}
          error={errors.total}
          assistive={translate('validators.minimum_order', { value: minOrder, symbol: quote.symbol })}
          formatAmount={formatAmount}
          staysAsTyped
          onUpdate={enterTotal}
          data-hook="total-field"
        />
        <Flex direction="row" justifyContent="space-between" alignItems="center">
          <div>
            <Caption color="ink500">{translate('exchange.shared.max_fee')}</Caption>
            <span>{`${fee} QIR`}</span>
          </div>
          <BareIconButton icon="info" iconColor="ink500" noPadding onClick={onInfoClick} />
        </Flex>
      </Form>
      <UnlockSheetContainer
        show={showSummary}
        title={translate('exchange.orders.review_order')}
        actionText={translate('exchange.orders.review_order_text')}
        buttonText={translate('exchange.orders.confirm_order')}
        onClose={() => setShowSummary(false)}
        onUnlock={confirm}
      >
        <NewOrderSummary
          orderType={orderType}
          give={isBuy ? normalized.total : normalized.amount}
          giveSymbol={spent.symbol}
          price={normalized.price}
          priceSymbol={quote.symbol}
          receive={isBuy ? normalized.amount : normalized.total}
          receiveSymbol={(isBuy ? base : quote).symbol}
          fee={fee}
          formatAmount={formatSigned}
          formatPrice={formatPrice}
        />
      </UnlockSheetContainer>
    </FlexTemplate>
  );
}
