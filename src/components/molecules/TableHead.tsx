/*
 * Turns a list of entries into the one row of a table's head, whose shadow sets it off from what
 * lies below.
 */
import type { ComponentProps } from 'react';
import { withOpacity } from '~/lib/color';
import { TableCell } from '../atoms/TableCell';
import { TableRow } from '../atoms/TableRow';
import { asButton } from '../focus';
import { getFromTheme } from '../mixins';
import { styled } from '../styled';
import { colors } from '../theme/colors';

const Row = styled(TableRow)`
  background-color: ${colors.white};
  /* Not every browser paints the shadow of a row's box. */
  filter: drop-shadow(0 1px 1px ${withOpacity(colors.ink, 0.3)});
`;

const Cell = styled(TableCell)`
  color: ${colors.ink600};
  font-size: ${getFromTheme('fonts.sizeBody2')};
`;

type TableHeadProps = Omit<ComponentProps<typeof Row>, 'children'> & {
  readonly entries?: readonly {
    readonly text: string;
    /** How many columns it covers. */
    readonly span?: number;
    readonly align?: 'left' | 'center' | 'right';
    /**
     * Without it the text stands bare in its cell, with no button props.
     */
    readonly onClick?: () => void;
  }[];
};

/**
 * Spans add up to the table's columns: entries with spans 2 and 1 head three. The handler sits on
 * the cell, which a click on the inner text reaches by bubbling, so the room around the text
 * reacts too.
 */
export const TableHead = ({ entries = [], ...others }: TableHeadProps) => (
  <thead>
    <Row {...others}>
      {entries.map(({ text, span = 1, align, onClick }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two columns may bear one name.
        <Cell key={`${text}_${index}`} colSpan={span} align={align} onClick={onClick}>
          {onClick ? <span {...asButton}>{text}</span> : text}
        </Cell>
      ))}
    </Row>
  </thead>
);
