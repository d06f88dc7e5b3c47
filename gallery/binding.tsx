/*
 * Makes visible how often components bound to the store render again. Both bound components draw
 * Choices from the fingerprint setting; one button flips that setting, the other flips the
 * offering banner, which neither mapping reads. Comparing the counters after each button shows
 * whether a change elsewhere in the store caused a render.
 */
import { useEffect, useRef } from 'react';
import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { connect } from '~/components/connect';
import { setBiometricUnlockPreference, setOfferingBanner } from '~/store/preferences/actions';
import { isFingerprintEnabled, isOfferingBannerEnabled } from '~/store/preferences/selectors';
import type { RootState } from '~/store/reducer';
import { Exhibit } from './exhibits';
import { store } from './store';

type ChoicesProps = { readonly choices: readonly { readonly isOn: boolean }[]; readonly name: string };

function Choices({ choices, name }: ChoicesProps) {
  const element = useRef<HTMLSpanElement>(null);
  const renders = useRef(0);
  // Without a dependency list this runs after each committed render. The count lives in a ref and
  // is written straight into the span, because setting state here would cause another render and
  // so count itself without end.
  useEffect(() => {
    renders.current += 1;
    element.current!.textContent = String(renders.current);
  });
  return (
    <Body data-hook={name}>
      {choices.map(({ isOn }) => (isOn ? 'on' : 'off')).join(', ')}; rendered: <span ref={element} />
    </Body>
  );
}

/**
 * Each call builds a new object and a new array, so a comparison by reference finds a difference
 * even while isOn stays the same.
 */
const Bound = connect((state: RootState) => ({ choices: [{ isOn: isFingerprintEnabled(state) }] }))(Choices);

/** Remembers how the choice stood when the instance was made. */
const BoundOnce = connect((initial: RootState) => {
  // Read when the outer function runs and then held in its closure: if the setting was off then
  // and is switched on later, the text reads "off, on".
  const first = { isOn: isFingerprintEnabled(initial) };
  return (state: RootState) => ({ choices: [first, { isOn: isFingerprintEnabled(state) }] });
})(Choices);

const change = () => store.dispatch(setBiometricUnlockPreference(!isFingerprintEnabled(store.getState())));
const changeOther = () => store.dispatch(setOfferingBanner(!isOfferingBannerEnabled(store.getState())));

export const Binding = () => (
  <Exhibit name="connect">
    <Bound name="bound" />
    <BoundOnce name="bound-once" />
    <Button onClick={change}>Change it</Button>
    <Button onClick={changeOther}>Change something else</Button>
  </Exhibit>
);
