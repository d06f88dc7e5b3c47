import { styled } from '../styled';
import { colors } from '../theme/colors';
import { NumericField, type NumericFieldProps } from './NumericField';

const Unit = styled.span`
  margin-left: 8px;
  color: ${colors.ink400};
`;

type AmountFieldProps = Omit<
  NumericFieldProps,
  'leadingIcon' | 'trailingIcon' | 'trailing' | 'showError' | 'tabIndex'
> & {
  /** Stands behind the number, as "ETH". */
  readonly unit?: string;
};

/** An amount that the caller holds as text, with its unit. */
export const AmountField = ({ unit, ...others }: AmountFieldProps) => (
  <NumericField {...others} trailing={unit && <Unit>{unit}</Unit>} />
);
