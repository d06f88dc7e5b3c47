import { type ComponentProps, isValidElement, type ReactElement, useState } from 'react';
import { WebPage } from '~/components/atoms/WebPage';
import { WebPageWithSkeleton } from '~/components/atoms/WebPageWithSkeleton';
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
        <WebPageWithSkeleton
          url={url}
          loaded={loaded}
          onLoad={() => setLoaded(true)}
          skeleton={isValidElement(skeleton) ? skeleton : undefined}
        />
      ) : (
        <WebPage url={url} />
      )}
    </ClosableTemplate>
  );
}
