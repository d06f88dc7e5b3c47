/*
 * Collects the components that present text and amounts: banners, cards, countdowns, headers and
 * labelled values. Cards is a fixed list of samples, chosen for awkward content such as very long
 * numbers, unbroken strings, empty lists and an image that cannot load. Amounts with an asset are
 * built by createAmountFromFloat from decimal strings, while other components take text that is
 * already formatted. The only state is in Depths, which lets the shadow samples change when
 * pressed.
 */
import { useState } from 'react';
import { Amount as InlineAmount } from '~/components/atoms/Amount';
import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { Amount } from '~/components/molecules/Amount';
import { AmountWithReference } from '~/components/molecules/AmountWithReference';
import { Banner } from '~/components/molecules/Banner';
import { Card } from '~/components/molecules/Card';
import { LabelledText } from '~/components/molecules/LabelledText';
import { UnlockCountdown } from '~/components/molecules/UnlockCountdown';
import { AppHeader } from '~/components/organisms/AppHeader';
import { NotificationBanner } from '~/components/organisms/NotificationBanner/NotificationBanner';
import { formatNotifications } from '~/components/organisms/NotificationBanner/notifications';
import { createAmountFromFloat } from '~/lib/amount';
import { createEthTokenAsset, etherAsset } from '~/lib/asset';
import { Exhibit } from './exhibits';

/**
 * Two full sentences, for a banner that also has a title, an icon and a click handler, so that the
 * text has to run over several lines beside them.
 */
const LONG_TEXT =
  'Your trading wallet cannot be reached at the moment. Orders that you have placed stay in the order book, and what you have deposited is safe.';
/**
 * 42 characters without a space, so a line has no ordinary place to break. It is used inside a
 * sentence in a banner and alone as a labelled value.
 */
const ADDRESS = '0x52908400098527886E0F7030069857D2E4169EE7';
/**
 * Used as the symbol of a token, where a few letters are usual, to show what the inline amount
 * does with a whole sentence in that place. The token has 0 decimals, so the amount of 5 is a
 * whole number.
 */
const CLAIM = 'A token that calls itself something that it is not';

/**
 * Shared by the samples that need a click handler to be drawn as pressable but have nothing to do
 * when pressed.
 */
const ignore = () => {};

/**
 * Several samples differ from their neighbour by a single prop, so changing one usually means
 * looking at the other. The image "data:image/png,missing" holds no PNG data, which makes the load
 * fail without any network request. The last UnlockCountdown leaves percentage out, and the second
 * NotificationBanner is formatted from an empty list. In AmountWithReference the amount string is
 * also the React key, so the strings in that list must stay distinct; they run up to 18 decimals.
 */
export const Cards = () => (
  <>
    <Exhibit name="Banner">
      <Banner content="A text alone" />
      <Banner content={LONG_TEXT} title="Connection issues" icon="priority_high" onClick={ignore} />
      <Banner
        content="We are updating your balances"
        icon="cached"
        iconSize="big"
        iconProps={{ rotating: true }}
      />
      <Banner
        content="The order cannot be filled"
        icon="feedback"
        iconBackground="warning200"
        iconProps={{ color: 'warning800' }}
        onClick={ignore}
        disableChevron
      />
      <Banner
        content="Pay your fees in QIR and save half of them"
        icon="info"
        buttons={[
          { text: 'Learn more', onClick: ignore },
          { text: 'Buy QIR', onClick: ignore },
        ]}
      />
      <Banner
        content="With a picture and one button"
        title="Trading wallet"
        image="asset:ethereum.svg"
        buttons={[{ text: 'Подробнее', onClick: ignore }]}
        depth={4}
      />
      <Banner content="A picture that does not arrive" image="data:image/png,missing" />
      <Banner
        variant="secondary"
        title="On dark"
        content={`Sent to ${ADDRESS}`}
        icon="bolt"
        onClick={ignore}
        buttons={[
          { text: 'One', onClick: ignore },
          { text: 'Two', onClick: ignore },
          { text: 'Three', onClick: ignore },
        ]}
      />
    </Exhibit>
    <Exhibit name="NotificationBanner">
      <NotificationBanner notifications={formatNotifications(['bitcoin', 'ethereum', 'litecoin'], true)} />
      <NotificationBanner notifications={formatNotifications([], true)} />
    </Exhibit>
    <Exhibit name="Card">
      <Depths />
    </Exhibit>
    <Exhibit name="UnlockCountdown">
      <UnlockCountdown text="1,250 QIR" countdownText="29 days left" percentage={3} />
      <UnlockCountdown variant="warning" text="1 QIR" countdownText="2 hours left" percentage={100} />
      <UnlockCountdown
        variant="danger"
        text="1234567890123456789 QIR from your last three stakes"
        countdownText="12 days left"
      />
    </Exhibit>
    <Exhibit name="Amount on dark" isDark>
      <Amount />
      <Amount amount="1234567890123456789" currency="CHF" />
      <Amount amount="250.00" currency="EUR" headingColor="danger" symbolColor="danger" strikeThrough />
    </Exhibit>
    <Exhibit name="Amount">
      <Amount amount="12.5" sign="+" signColor="primary" headingColor="ink" />
      <Body>
        In a line:
        <InlineAmount amount={createAmountFromFloat('0.000000000000000001', etherAsset)} />
        and without a symbol that nobody vouches for:
        <InlineAmount
          amount={createAmountFromFloat('5', createEthTokenAsset({ symbol: CLAIM, decimals: 0 }))}
        />
      </Body>
    </Exhibit>
    <Exhibit name="AppHeader">
      <AppHeader totalSum="9,876.54" currency="USD">
        <Body color="ink300" mt="0" mb="0" style={{ textAlign: 'center' }}>
          1.2345 BTC
        </Body>
      </AppHeader>
    </Exhibit>
    <Exhibit name="LabelledText" inRow>
      <LabelledText title="Price" value="0.00012345 WETH" />
      <LabelledText title="Amount" value="12.5 QIR" />
      <LabelledText title="Supply" value="1234567890123456789" />
      <LabelledText title="To" value={ADDRESS} />
      <LabelledText
        title="Total"
        value={<InlineAmount amount={createAmountFromFloat('1.5', etherAsset)} />}
      />
    </Exhibit>
    <Exhibit name="AmountWithReference">
      {['1.5', '1.123456789123456789', '1234567.123456789123456789'].map((amount) => (
        <AmountWithReference
          key={amount}
          title="Amount"
          amount={createAmountFromFloat(amount, etherAsset)}
          referenceTitle="Reference currency"
          reference="3201.840 USD"
        />
      ))}
    </Exhibit>
  </>
);

/**
 * Declared as a function, and so hoisted, which lets Cards refer to it above. The three cards and
 * the button share one press handler and one depth, so pressing any of them changes the second
 * card, the only one that is given the state. The first card gets no depth at all, and the third
 * is fixed at 8.
 */
function Depths() {
  const [depth, setDepth] = useState(1);
  // Goes back and forth between two values: 1 becomes 8, and 8 becomes 1 again. The second card
  // prints the current number, so a press can be seen even where the shadow is hard to tell apart.
  const press = () => setDepth(depth === 1 ? 8 : 1);
  return (
    <>
      <Card onClick={press} style={{ width: '100%' }}>
        <Body mt={16} mb={16} style={{ margin: 16 }}>
          Keeps the depth that it has
        </Body>
      </Card>
      <Card onClick={press} depth={depth} noHover noRipple>
        <Body style={{ margin: 16 }}>Follows its depth of {depth}, and has no ripple</Body>
      </Card>
      <Card onClick={press} depth={8} disabled backgroundColor="ink100">
        <Body style={{ margin: 16 }}>Disabled, and can be pressed all the same</Body>
      </Card>
      <Button onClick={press}>Change the depth</Button>
    </>
  );
}
