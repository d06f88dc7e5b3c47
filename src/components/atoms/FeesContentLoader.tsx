import type { ComponentProps } from 'react';
import { ContentLoader } from './ContentLoader';

const SIZE = { width: 458, height: 418 };

/** Top edge, width and height: a title, then two headings with their texts. */
const LINES = [
  [32, 223.72, 40],
  [99, 333.2, 30],
  [149, 367.5, 12],
  [173.5, 367.5, 12],
  [198, 236.25, 12],
  [243, 309.4, 30],
  [301, 380.63, 12],
  [325, 275.63, 12],
  [350, 196.88, 12],
  [375.97, 153.13, 12],
] as const;

/** The grey shape of a page of text, while the page loads. */
export const FeesContentLoader = (props: Partial<ComponentProps<typeof ContentLoader>>) => (
  <ContentLoader uniqueKey="fees-content-loader" {...SIZE} preserveAspectRatio="none" {...props}>
    {LINES.map(([top, length, thickness]) => (
      <rect key={top} x="15" y={top} rx="6" ry="6" width={length} height={thickness} />
    ))}
  </ContentLoader>
);
