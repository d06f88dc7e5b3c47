import encodeQR from 'qr';
import type { ComponentProps } from 'react';
import { styled } from '../styled';

const Drawing = styled.svg`
  display: block;
  shape-rendering: crispEdges;
`;

type QrCodeProps = Omit<ComponentProps<typeof Drawing>, 'children'> & { readonly text: string };

/** A text for other devices to read, as small as it can be, without a margin. */
export function QrCode({ text, ...others }: QrCodeProps) {
  // The library draws a margin of at least one.
  const rows = encodeQR(text, 'raw', { ecc: 'low', border: 1 })
    .slice(1, -1)
    .map((row) => row.slice(1, -1));
  const modules = rows.flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : [])));
  return (
    <Drawing viewBox={`0 0 ${rows.length} ${rows.length}`} role="img" aria-label={text} {...others}>
      <path fill="#fff" d={`M0 0h${rows.length}v${rows.length}H0z`} />
      <path d={modules.join('')} />
    </Drawing>
  );
}
