/*
 * Draws a row of chips from a list and keeps no state: selection comes in with the items, and taps
 * are handled by whatever handlers an item carries.
 */
import type { ComponentProps } from 'react';
import type { ButtonVariant } from '~/lib/buttonVariants';
import { Chip } from '../atoms/Chip';
import { Flex } from '../atoms/Flex';
import { styled } from '../styled';

const Row = styled(Flex)`
  gap: 8px;
`;

/**
 * What is left of an option is spread last onto its chip, so an option's own `variant` wins even
 * while it is selected.
 */
type Option = Omit<ComponentProps<typeof Chip>, 'children'> & {
  /** The label, and what tells the options apart. */
  readonly value: string;
  readonly selected?: boolean;
};

type ChipOptionsProps = Omit<ComponentProps<typeof Row>, 'children'> & {
  readonly items: readonly Option[];
  readonly variant?: ButtonVariant;
  readonly selectedVariant?: ButtonVariant;
};

/** A row of choices. The owner says which are selected. */
export const ChipOptions = ({
  items,
  variant = 'outline',
  selectedVariant = 'primary',
  ...others
}: ChipOptionsProps) => (
  <Row direction="row" {...others}>
    {items.map(({ value, selected = false, ...option }) => (
      <Chip
        key={value}
        noRipple
        variant={selected ? selectedVariant : variant}
        aria-pressed={selected}
        {...option}
      >
        {value}
      </Chip>
    ))}
  </Row>
);
