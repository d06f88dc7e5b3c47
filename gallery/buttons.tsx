/*
 * Lays out the button in its variants, disabled forms and shapes, and then the ripple wrapper on
 * its own. The first two groups are driven by lists: ON_DARK decides which background a variant is
 * shown on, and Pair draws it once enabled and once disabled. Nothing here keeps state.
 */
import { Button } from '~/components/atoms/Button';
import { Icon } from '~/components/atoms/Icon/Icon';
import { WithRipple } from '~/components/atoms/WithRipple';
import { BUTTON_VARIANTS, type ButtonVariant } from '~/lib/buttonVariants';
import { Exhibit } from './exhibits';

/**
 * Used twice in Buttons: these names are filtered out of the bright group and mapped in the dark
 * one. A variant added to BUTTON_VARIANTS alone turns up in the bright group without further
 * changes.
 */
const ON_DARK: readonly ButtonVariant[] = ['white', 'outlineWhite'];

/**
 * The variant name serves as label and as data-hook, so 'white' gives the hooks "white" and
 * "white-disabled". Renaming a variant changes both hooks along with the label.
 */
const Pair = ({ variant }: { variant: ButtonVariant }) => (
  <>
    <Button variant={variant} data-hook={variant}>
      {variant}
    </Button>
    <Button variant={variant} disabled data-hook={`${variant}-disabled`}>
      Disabled
    </Button>
  </>
);

export const Buttons = () => (
  <>
    <Exhibit name="Button" inRow>
      {BUTTON_VARIANTS.filter((variant) => !ON_DARK.includes(variant)).map((variant) => (
        <Pair key={variant} variant={variant} />
      ))}
    </Exhibit>
    <Exhibit name="Button on dark" isDark inRow>
      {ON_DARK.map((variant) => (
        <Pair key={variant} variant={variant} />
      ))}
    </Exhibit>
    <Exhibit name="Button shapes">
      <Button block>Block</Button>
      <Button fullWidth variant="secondary">
        Full width
      </Button>
      <Button fullWidth variant="outline">
        <Icon icon="send" color={null} mr={8} />
        With an icon
      </Button>
      <Button noPadding variant="transparent" fontSize="sizeBody2" alignSelf="flex-start">
        No padding, small
      </Button>
      <Button backgroundColor="warning200" color="warning800">
        Own colours
      </Button>
      <Button data-hook="empty" aria-label="Without a label" />
      <Button fullWidth>Подтвердить и отправить транзакцию</Button>
    </Exhibit>
    <Exhibit name="WithRipple">
      <WithRipple data-hook="ripple" centeredContents style={{ height: 48 }}>
        Press anywhere
      </WithRipple>
      <WithRipple centered rippleColor="primary200" style={{ height: 48 }} onClick={() => {}}>
        From the centre, with a click
      </WithRipple>
      <WithRipple noRipple style={{ height: 24 }}>
        No ripple
      </WithRipple>
    </Exhibit>
  </>
);
