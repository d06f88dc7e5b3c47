import { styled } from '../styled';

export const TableCell = styled.td<{ readonly align?: 'left' | 'center' | 'right' }>`
  height: 48px;
  padding: 12px 0;
  text-align: ${({ align = 'left' }) => align};
  vertical-align: middle;
`;
