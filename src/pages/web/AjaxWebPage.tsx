import { type ComponentProps, type SyntheticEvent, useEffect, useEffectEvent, useState } from 'react';
import { fetchHtml } from '~/api/htmlProxy';
import { FeesContentLoader } from '~/components/atoms/FeesContentLoader';
import { Frame, FrameBox } from '~/components/atoms/WebPage';
import { open } from '~/native/links';
import { ClosableTemplate } from './ClosableTemplate';

type AjaxWebPageProps = Omit<ComponentProps<typeof ClosableTemplate>, 'onError'> & {
  readonly url: string;
  /** How much less high than the screen the page is, in pixels. */
  readonly verticalMargin?: number;
  /** The page could not be fetched. */
  readonly onError?: () => void;
};

/** A web page that the hosted backend fetches for us. It is only shown: none of its scripts run. */
export function AjaxWebPage({ url, verticalMargin = 56, onError, ...others }: AjaxWebPageProps) {
  const html = useHtml(url, onError);
  return (
    <ClosableTemplate {...others}>
      {html ? (
        <FrameBox verticalMargin={verticalMargin}>
          <Frame
            title={url}
            srcDoc={html}
            sandbox="allow-same-origin allow-popups allow-popups-to-escape-sandbox"
            onLoad={watchLinks}
          />
        </FrameBox>
      ) : (
        <FeesContentLoader />
      )}
    </ClosableTemplate>
  );
}

/** Empty until it has arrived. What arrives for an earlier address, or after the page was left, is dropped. */
function useHtml(url: string, onError?: () => void): string {
  const [fetched, setFetched] = useState({ url, html: '' });
  const fail = useEffectEvent((error: unknown) => {
    console.error(error);
    onError?.();
  });
  useEffect(() => {
    let isAwaited = true;
    fetchHtml(url).then(
      (html) => isAwaited && setFetched({ url, html }),
      (error: unknown) => isAwaited && fail(error),
    );
    return () => {
      isAwaited = false;
    };
  }, [url]);
  return fetched.url === url ? fetched.html : '';
}

/** Each page that loads in the frame is a new document. One from another site is out of reach. */
const watchLinks = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>): void =>
  currentTarget.contentDocument?.addEventListener('click', followLink);

/**
 * Links that ask for a window of their own open in the system's browser. Those to a place in the page are followed
 * here, or the frame would load the application, whose address the page has. The frame follows all others itself.
 */
function followLink(event: MouseEvent): void {
  const pressed = event.target as Element;
  const link = [pressed, pressed.parentElement].find((element) => element?.nodeName === 'A');
  const address = link?.getAttribute('href') ?? '';
  if (address.startsWith('#')) {
    event.preventDefault();
    pressed.ownerDocument.getElementById(address.slice(1))?.scrollIntoView();
  } else if (address.startsWith('http') && OUTSIDE.includes(link?.getAttribute('target'))) {
    event.preventDefault();
    open(address);
  }
}

const OUTSIDE: readonly unknown[] = ['_blank', '_system'];
