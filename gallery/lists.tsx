/*
 * Shows lists of items and the head of a table with sample content. The contacts cover different
 * mixes of picture, icon, description and trailing content, and a last item with a switch is added
 * during rendering because it depends on state. The table has one row, just enough to compare the
 * alignment of head and cells.
 */
import { useState } from 'react';
import { Switch } from '~/components/atoms/Switch';
import { TableCell } from '~/components/atoms/TableCell';
import { TableRow } from '~/components/atoms/TableRow';
import { type Item, List } from '~/components/molecules/List';
import { TableHead } from '~/components/molecules/TableHead';
import { Exhibit } from './exhibits';

const ADDRESS = '0x52908400098527886E0F7030069857D2E4169EE7';

/**
 * Entries differ in what they leave out, so each shows another layout. Their order matters: the
 * disabled list takes the first two, one with a click handler and one without.
 */
const CONTACTS: readonly Item[] = [
  { title: 'Ada', description: ADDRESS, leadingImg: 'asset:ethereum.svg', onClick: () => {} },
  {
    title: 'The treasurer of our sailing club, second account',
    description: ADDRESS,
    leadingIcon: 'account_circle',
  },
  { title: 'Без картинки', onClick: () => {} },
  {
    title: 'Small',
    size: 'small',
    leadingIcon: 'star',
    leadingColor: 'primary',
    trailingNode: '1234567890.123456789',
  },
  { title: 'Disabled', description: 'Its click still counts', disabled: true, leadingIcon: 'lock' },
];

export function Lists() {
  // The switch only displays this flag and gets no handler; the click on its row flips it. The
  // array of items is built anew on each render, which is how the switch gets the new value.
  const [isOn, setIsOn] = useState(true);
  return (
    <>
      <Exhibit name="List">
        <List
          items={[
            ...CONTACTS,
            { title: 'Notifications', trailingNode: <Switch isOn={isOn} />, onClick: () => setIsOn(!isOn) },
          ]}
        />
      </Exhibit>
      <Exhibit name="List disabled">
        <List disabled items={CONTACTS.slice(0, 2)} />
      </Exhibit>
      <Exhibit name="TableHead">
        <table>
          <TableHead
            entries={[
              { text: 'Price (WETH)' },
              { text: 'Size (QIR)', align: 'right' },
              { text: 'Time', align: 'right' },
            ]}
          />
          <tbody>
            <TableRow>
              <TableCell>0.000123456</TableCell>
              <TableCell align="right">1,234,567.89</TableCell>
              <TableCell align="right">12:34</TableCell>
            </TableRow>
          </tbody>
        </table>
      </Exhibit>
    </>
  );
}
