import type { ReactNode } from 'react';
import { styled } from '~/components/styled';
import { type ColorKey, colors } from '~/components/theme/colors';
import { lookUp } from '~/lib/ownKey';

const MARKERS = {
  confirmed: 'success',
  pending: 'blue',
  lost: 'danger',
  rejected: 'danger',
} as const satisfies Record<string, ColorKey>;

const Label = styled.span<{ readonly marker: ColorKey }>`
  display: inline-flex;
  align-items: center;
  gap: 8px;
  color: ${colors.ink600};
  font-size: 12px;
  letter-spacing: 0.05em;
  text-transform: uppercase;
  &::before {
    content: '';
    flex: none;
    width: 8px;
    height: 8px;
    border-radius: 50%;
    background-color: ${({ marker }) => colors[marker]};
  }
`;

type StatusLabelProps = { readonly status?: string; readonly children: ReactNode };

/** What has become of a transaction, behind a dot in the colour of the news. */
export const StatusLabel = ({ status, children }: StatusLabelProps) => (
  <Label
    marker={lookUp(MARKERS, status) ?? 'transparent'}
    className={`transaction-status-label transaction-status-label--${status}`}
  >
    {children}
  </Label>
);
