import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { reachWebPage } from '~/api/webPages';
import { toFrameAddress } from '~/lib/frameAddress';
import { isAppOnline } from '~/store/device/selectors';
import { translate } from '~/translations';
import { FeesContentLoader } from '../atoms/FeesContentLoader';
import { WebPage } from '../atoms/WebPage';
import { WithSkeleton } from '../atoms/WithSkeleton';
import { EmptyState } from '../molecules/EmptyState';
import { colors } from '../theme/colors';

/** Milliseconds that a silent host has. What it says later is shown all the same. */
const PATIENCE = 15_000;

type TermsProps = {
  /** Where the terms are. */
  readonly url: string;
  /** How high the bars above and below them are, in pixels. */
  readonly verticalMargin?: number;
  readonly onLoad?: () => void;
};

/** The terms of a service, from their web page, or that they could not be loaded. */
export function Terms({ url, verticalMargin, onLoad }: TermsProps) {
  const answer = useAnswer(url);
  const [loaded, setLoaded] = useState(false);
  if (answer === 'missing')
    return (
      <EmptyState
        title={translate('terms_of_service.not_loaded')}
        body={translate('address_dialog.no_address.second_line')}
        style={{ backgroundColor: colors.white }}
      />
    );
  const show = () => {
    setLoaded(true);
    onLoad?.();
  };
  return (
    <WithSkeleton loaded={loaded} fallback={<FeesContentLoader />}>
      {answer === 'given' && <WebPage url={url} verticalMargin={verticalMargin} onLoad={show} />}
    </WithSkeleton>
  );
}

/**
 * Whether somebody answers at an address. A browser reports a frame as loaded also when nobody does, or when it has no
 * address, so we ask first, and again when the device is back online.
 */
function useAnswer(url: string): 'awaited' | 'given' | 'missing' {
  const isOnline = useSelector(isAppOnline);
  const [isGiven, setIsGiven] = useState(false);
  const [isMissing, setIsMissing] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the network may come back.
  useEffect(() => {
    if (isGiven) return;
    const address = toFrameAddress(url, document.baseURI);
    if (!address) return setIsMissing(true);
    // One that is never answered would hold up the next one to the same address.
    const left = new AbortController();
    const timer = setTimeout(() => setIsMissing(true), PATIENCE);
    reachWebPage(address, left.signal).then(
      () => setIsGiven(true),
      () => !left.signal.aborted && setIsMissing(true),
    );
    return () => {
      clearTimeout(timer);
      left.abort();
    };
  }, [url, isOnline, isGiven]);
  if (isGiven) return 'given';
  return isMissing ? 'missing' : 'awaited';
}
