/*
 * Shows the indicators for work in progress: spinners, bars and a placeholder for fees. The bars
 * are the only ones with a state to change.
 */
import { useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { FeesContentLoader } from '~/components/atoms/FeesContentLoader';
import { ProgressBar } from '~/components/atoms/ProgressBar';
import { Spinner } from '~/components/atoms/Spinner';
import { colors } from '~/components/theme/colors';
import { Exhibit } from './exhibits';

export function Loaders() {
  // Shared by both bars, so they move together. It starts at 35, the first press fills it to 100,
  // and from then on it goes between 0 and 100.
  const [percentage, setPercentage] = useState(35);
  return (
    <>
      <Exhibit name="Spinner" isDark>
        <Spinner />
      </Exhibit>
      <Exhibit name="Spinner in another colour">
        <Spinner diamondColor={colors.primary} />
      </Exhibit>
      <Exhibit name="ProgressBar">
        <ProgressBar percentage={percentage} barColor="primary" backgroundColor="primary200" />
        <ProgressBar percentage={percentage} />
        <Button onClick={() => setPercentage(percentage === 100 ? 0 : 100)}>Empty or fill</Button>
      </Exhibit>
      <Exhibit name="FeesContentLoader">
        <FeesContentLoader />
      </Exhibit>
    </>
  );
}
