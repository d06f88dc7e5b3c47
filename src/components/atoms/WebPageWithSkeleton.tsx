import type { ComponentProps, ReactNode } from 'react';
import { FeesContentLoader } from './FeesContentLoader';
import { WebPage } from './WebPage';
import { WithSkeleton } from './WithSkeleton';

type WebPageWithSkeletonProps = ComponentProps<typeof WebPage> & {
  /** The owner hears of it by `onLoad`, and may wait for it with more than this. */
  readonly loaded: boolean;
  readonly skeleton?: ReactNode;
};

/** A web page inside the application, and the grey shape of a text in its place until it has loaded. */
export const WebPageWithSkeleton = ({
  loaded,
  skeleton = <FeesContentLoader />,
  ...others
}: WebPageWithSkeletonProps) => (
  <WithSkeleton fallback={skeleton} loaded={loaded}>
    <WebPage {...others} />
  </WithSkeleton>
);
