import { type ComponentProps, isValidElement, type ReactElement, useState } from 'react';
import { FeesContentLoader } from '~/components/atoms/FeesContentLoader';
import { WebPage } from '~/components/atoms/WebPage';
import { WithSkeleton } from '~/components/atoms/WithSkeleton';
import { ClosableTemplate } from './ClosableTemplate';

type InAppWebPageProps = ComponentProps<typeof ClosableTemplate> & {
  readonly url: string;
  /** Stands in for the page until it has loaded. */
  readonly skeleton?: 'text' | ReactElement;
};

/** A web page that the user reads without leaving the application. */
export function InAppWebPage({ url, skeleton, ...others }: InAppWebPageProps) {
  const [loaded, setLoaded] = useState(false);
  return (
    <ClosableTemplate {...others}>
      {skeleton ? (
        <WithSkeleton fallback={isValidElement(skeleton) ? skeleton : <FeesContentLoader />} loaded={loaded}>
          <WebPage url={url} onLoad={() => setLoaded(true)} />
        </WithSkeleton>
      ) : (
        <WebPage url={url} />
      )}
    </ClosableTemplate>
  );
}
