/*
 * Shows the controls with which a user picks something: tabs, a keypad, chips, an icon toggle,
 * action buttons and toolbars, with circular icons at the end. The controls that are driven from
 * outside are wrapped in small components at the bottom, each of which holds the state, passes it
 * down and takes the new value back through a callback. Since each wrapper keeps its own state,
 * pressing in one sample does not disturb another, and Choices itself has none.
 */
import { useState } from 'react';
import { vibrate } from '~/components/animations';
import { Flex } from '~/components/atoms/Flex';
import { ActionButton } from '~/components/molecules/ActionButton';
import { ChipOptions } from '~/components/molecules/ChipOptions';
import { CircularIcon } from '~/components/molecules/CircularIcon';
import { IconToggle } from '~/components/molecules/IconToggle';
import { NumericKeyboard } from '~/components/molecules/NumericKeyboard';
import { type Tab, Tabs } from '~/components/molecules/Tabs';
import { BadgedCircularIcon } from '~/components/organisms/BadgedCircularIcon';
import { Toolbar } from '~/components/organisms/Toolbar';
import { Exhibit } from './exhibits';

const ignore = () => {};

/**
 * The second tab has an icon and the first has none, so the two can be compared within one bar.
 */
const MARKETS: readonly Tab[] = [{ text: 'Markets' }, { text: 'Trading', icon: 'lock' }];
const PAIR: readonly Tab[] = [{ text: 'Order book' }, { text: 'Trades' }, { text: 'Orders (12)' }];
/**
 * The same three places as in PAIR with longer labels: the last one has 17 characters where
 * "Orders (12)" has 11, which shows how the bar copes with less room.
 */
const LONG: readonly Tab[] = [{ text: 'Стакан' }, { text: 'Сделки' }, { text: 'Мои ордера (1024)' }];
/**
 * These tabs give children instead of text, so the label can be any element, here an emphasised
 * word.
 */
const LEVELS: readonly Tab[] = [{ children: <em>Basic</em> }, { children: <em>Black</em> }];

/**
 * The "Swipe" button passes imported keyframes as its iconAnimation, with an infinite iteration
 * count, so that it moves without being pressed. In the toolbar each item carries its own variant,
 * size or disabled flag, and the second toolbar is given no items.
 */
export const Choices = () => (
  <>
    <Exhibit name="Tabs">
      <SomeTabs tabs={PAIR} data-hook="tabs" />
      <SomeTabs tabs={MARKETS} variant="secondary" />
      <SomeTabs tabs={LONG} />
      <SomeTabs
        tabs={LEVELS}
        backgroundColor="primary100"
        cursorSize={4}
        buttonHeight={40}
        noPadding
        mx={32}
      />
    </Exhibit>
    <Exhibit name="NumericKeyboard">
      <Keyboard />
    </Exhibit>
    <Exhibit name="ChipOptions">
      <Currencies />
    </Exhibit>
    <Exhibit name="IconToggle">
      <Search />
    </Exhibit>
    <Exhibit name="ActionButton" inRow>
      <ActionButton icon="visibility_off" onClick={ignore}>
        Hide
      </ActionButton>
      <ActionButton icon="info" variant="lighter" onClick={ignore}>
        No click
      </ActionButton>
      <ActionButton icon="swap_vert" variant="primary" isCompact onClick={ignore}>
        Compact
      </ActionButton>
      <ActionButton icon="shopping_cart" variant="text_highlighted" onClick={ignore}>
        Buy
      </ActionButton>
      <ActionButton icon="shopping_cart" variant="text_highlighted" disabled onClick={ignore}>
        Buy
      </ActionButton>
      <ActionButton icon="send" disabled onClick={ignore}>
        Transfer
      </ActionButton>
      <ActionButton
        icon="swipe_left"
        iconAnimation={{ name: vibrate, duration: '1.3s', iterationCount: 'infinite', easing: 'ease' }}
      >
        Swipe
      </ActionButton>
    </Exhibit>
    <Exhibit name="Toolbar on dark" isDark>
      <Toolbar
        items={[
          { text: 'Deposit', icon: 'receive', onClick: ignore },
          { text: 'Купить', icon: 'shopping_cart', onClick: ignore, variant: 'text_highlighted' },
          { text: 'Swap', icon: 'exchange', onClick: ignore, iconSize: 'sizeIconBase' },
          { text: 'Transfer', icon: 'send', onClick: ignore, disabled: true },
        ]}
      />
      <Toolbar style={{ height: 24 }} />
    </Exhibit>
    <Exhibit name="CircularIcon" inRow>
      <CircularIcon icon="check" fillColor="primary" strokeColor="primary" />
      <CircularIcon icon="cached" color="secondary" rotating />
      <CircularIcon icon="wallet" color="ink" padding={4} size="sizeBase" />
      <CircularIcon icon="asset:bitcoin.svg" isGreyScale />
      <BadgedCircularIcon icon="send" color="secondary" />
      <BadgedCircularIcon icon="send" color="secondary" badgeIcon="cancel" />
      <BadgedCircularIcon icon="receive" color="secondary" badgeIcon="check_circle" badgeColor="primary" />
    </Exhibit>
  </>
);

/**
 * Takes the props of Tabs and adds the selection. The spread comes first, so active and onTabClick
 * from here win over any that a caller passes; placed after them, it could replace the state with
 * a fixed value.
 */
function SomeTabs(props: React.ComponentProps<typeof Tabs>) {
  const [active, setActive] = useState(0);
  // The selection is kept as an index, not as a tab, so it starts at the first tab and takes the
  // second argument of the callback.
  return <Tabs {...props} active={active} onTabClick={(_, index) => setActive(index)} />;
}

function Keyboard() {
  const [value, setValue] = useState('');
  // The prompt appears while the value is the empty string. A typed "0" is a non-empty string and
  // therefore truthy, so it is shown as it is.
  return (
    <>
      <Flex alignItems="center">{value || 'Type an amount'}</Flex>
      <NumericKeyboard value={value} onChange={setValue} data-hook="keyboard" />
    </>
  );
}

function Currencies() {
  const [chosen, setChosen] = useState('EUR');
  // A single string holds the choice, so one chip at a time is selected: after a press on USD the
  // flags are false, true, false. Pressing the selected chip again leaves it selected.
  return (
    <ChipOptions
      items={['EUR', 'USD', 'CHF'].map((value) => ({
        value,
        selected: value === chosen,
        onClick: () => setChosen(value),
      }))}
    />
  );
}

function Search() {
  const [isOpen, setIsOpen] = useState(false);
  // The same flag picks the icon and is flipped by the click: search is shown while closed, and
  // close while open.
  return (
    <IconToggle
      expression={isOpen}
      truthyIcon="close"
      falsyIcon="search"
      iconProps={{ color: 'ink', onClick: () => setIsOpen(!isOpen) }}
    />
  );
}
