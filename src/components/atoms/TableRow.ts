import { styled } from '../styled';
import { withMotion } from '../withMotion';

/** A row without a look of its own. */
export const TableRow = styled.tr``;

/** The same, whose style may hold values that a spring moves. */
export const AnimatedTableRow = withMotion('tr');
