import type { Amount as AmountRecord } from '~/lib/amount';
import { Amount } from '../atoms/Amount';
import { Flex } from '../atoms/Flex';
import { styled } from '../styled';
import { LabelledText } from './LabelledText';

const Figure = styled(LabelledText)`
  min-width: 0;
`;

const Worth = styled(Figure)`
  max-width: 50%;
  padding-left: 16px;
  text-align: right;
`;

type AmountWithReferenceProps = {
  readonly title: string;
  readonly amount: AmountRecord;
  readonly referenceTitle: string;
  /** What the amount is worth in the user's currency, as "3000.750 USD". */
  readonly reference: string;
};

/** An amount with all its digits, and beside it what it is worth. */
export const AmountWithReference = ({
  title,
  amount,
  referenceTitle,
  reference,
}: AmountWithReferenceProps) => (
  <Flex direction="row">
    <Figure flex="1 1 0" title={title} value={<Amount amount={amount} />} />
    <Worth flex="none" title={referenceTitle} value={reference} />
  </Flex>
);
