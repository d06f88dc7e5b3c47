/*
 * Shows table cells in their alignments and rows that trade places with a spring. Tables keeps the
 * order as state and gives each Pair its distance from home; Pair turns that into an animated
 * transform. The rows never move in the DOM, only on the screen.
 */
import { useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { TableCell } from '~/components/atoms/TableCell';
import { AnimatedTableRow, TableRow } from '~/components/atoms/TableRow';
import { useSpring } from '~/components/hooks/useSpring';
import { convert } from '~/components/withMotion';
import { Exhibit } from './exhibits';

/**
 * `order` in Tables holds the indexes of this list, so a new pair needs its index there too, or
 * `indexOf` yields -1 for it.
 */
const PAIRS = ['ETH / DAI', 'QIR / ETH', 'WBTC / ETH'];
/** In pixels. */
const ROW_HEIGHT = 48;

function Pair({ name, shift }: { name: string; shift: number }) {
  // Whole rows become pixels: a shift of 2 aims at 96, a shift of -1 at -48.
  const y = useSpring(shift * ROW_HEIGHT, { mass: 1, tension: 360, friction: 32 });
  return (
    <AnimatedTableRow data-hook={name} style={{ transform: convert(y, (px) => `translateY(${px}px)`) }}>
      <TableCell>{name}</TableCell>
      <TableCell align="right">0.00{name.length}</TableCell>
    </AnimatedTableRow>
  );
}

export function Tables() {
  // Lists the pairs from top to bottom by index. A click moves the first to the end: [0, 1, 2]
  // becomes [1, 2, 0]. The first pair is then at place 2 and shifts by 2 - 0 = 2 rows, while the
  // others shift by -1 each.
  const [order, setOrder] = useState([0, 1, 2]);
  return (
    <>
      <Exhibit name="TableCell">
        <table>
          <tbody>
            <TableRow>
              <TableCell>Left</TableCell>
              <TableCell align="center">Centre</TableCell>
              <TableCell align="right">Right</TableCell>
            </TableRow>
            <TableRow>
              <TableCell colSpan={2}>Two columns</TableCell>
              <TableCell align="right">12</TableCell>
            </TableRow>
          </tbody>
        </table>
      </Exhibit>
      <Exhibit name="AnimatedTableRow">
        <Button onClick={() => setOrder(([first, ...others]) => [...others, first!])}>
          Change the order
        </Button>
        <table>
          <tbody>
            {PAIRS.map((name, index) => (
              <Pair key={name} name={name} shift={order.indexOf(index) - index} />
            ))}
          </tbody>
        </table>
      </Exhibit>
    </>
  );
}
