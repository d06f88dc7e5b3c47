import type { Amount as AmountRecord } from '~/lib/amount';
import { Amount } from '../atoms/Amount';
import { styled } from '../styled';
import { FigurePair } from './FigurePair';
import { LabelledText } from './LabelledText';

const Worth = styled(LabelledText)`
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
  <FigurePair>
    <LabelledText title={title} value={<Amount amount={amount} />} />
    <Worth title={referenceTitle} value={reference} />
  </FigurePair>
);
