import type { Amount as AmountRecord } from '~/lib/amount';
import { Amount } from '../atoms/Amount';
import { Flex } from '../atoms/Flex';
import { styled } from '../styled';
import { LabelledText } from './LabelledText';

const Row = styled(Flex)`
  gap: 0 16px;
`;

const Worth = styled(LabelledText)`
  text-align: right;
`;

type AmountWithReferenceProps = {
  readonly title: string;
  readonly amount: AmountRecord;
  readonly referenceTitle: string;
  /** What the amount is worth in the user's currency, as "3000.750 USD". */
  readonly reference: string;
};

/** An amount with all its digits, and beside it what it is worth, or below it where there is no room. */
export const AmountWithReference = ({
  title,
  amount,
  referenceTitle,
  reference,
}: AmountWithReferenceProps) => (
  <Row direction="row" wrap="wrap">
    <LabelledText title={title} value={<Amount amount={amount} />} />
    <Worth title={referenceTitle} value={reference} />
  </Row>
);
