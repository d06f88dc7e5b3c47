/*
 * Shows chips, switches, checkboxes and the toggle, some live and some fixed. Controls holds the
 * state for the live ones and passes it down with the callbacks that change it; the samples beside
 * them have constant props and stay as they are. The first switch and the Toggle read the same
 * flag, so pressing the switch also swaps the text in the last group.
 */
import { useState } from 'react';
import { Body } from '~/components/atoms/Body';
import { Checkbox } from '~/components/atoms/Checkbox';
import { Chip } from '~/components/atoms/Chip';
import { Label } from '~/components/atoms/Label';
import { Switch } from '~/components/atoms/Switch';
import { Toggle } from '~/components/atoms/Toggle';
import { BUTTON_VARIANTS } from '~/lib/buttonVariants';
import { Exhibit } from './exhibits';

export function Controls() {
  // setIsOn is handed to the switch as its onClick, so the value that the switch passes becomes
  // the new state without being negated here.
  const [isOn, setIsOn] = useState(false);
  const [checked, setChecked] = useState(false);
  // A log of handler calls, in order. The handlers use the updater form because one press may run
  // both of them: each then appends to the other's result, giving for example "close chip ", where
  // a value captured at render would lose the first word.
  const [presses, setPresses] = useState('');
  // The live checkbox and its Label are given the same id, "understood", and must be changed
  // together. Of the variants only outlineWhite is left out of the bright chips; it is drawn in
  // the dark group instead.
  return (
    <>
      <Exhibit name="Chip" inRow>
        {BUTTON_VARIANTS.filter((variant) => variant !== 'outlineWhite').map((variant) => (
          <Chip key={variant} variant={variant}>
            {variant}
          </Chip>
        ))}
        <Chip disabled>Disabled</Chip>
        <Chip leadingIcon="star">With an icon</Chip>
        <Chip variant="outline" leadingIcon="star" onClose={() => {}}>
          Both icons
        </Chip>
        <Chip
          variant="primaryText"
          data-hook="chip"
          onClick={() => setPresses((before) => `${before}chip `)}
          onClose={() => setPresses((before) => `${before}close `)}
        >
          Pressed: {presses}
        </Chip>
      </Exhibit>
      <Exhibit name="Chip on dark" isDark inRow>
        <Chip variant="outlineWhite" leadingIcon="check">
          outlineWhite
        </Chip>
        <Chip variant="white" onClose={() => {}}>
          white
        </Chip>
      </Exhibit>
      <Exhibit name="Switch" inRow>
        <Switch isOn={isOn} onClick={setIsOn} withRipple aria-label="Notifications" data-hook="switch" />
        <Switch isOn onClick={() => {}} aria-label="Stays on" />
        <Switch disabled />
        <Switch isOn disabled />
      </Exhibit>
      <Exhibit name="Checkbox" inRow>
        <Checkbox
          id="understood"
          checked={checked}
          onChange={() => setChecked(!checked)}
          data-hook="checkbox"
        />
        <Label id="understood">I have understood it</Label>
        <Checkbox checked aria-label="Stays checked" />
        <Checkbox disabled />
        <Checkbox checked disabled />
      </Exhibit>
      <Exhibit name="Toggle">
        <Toggle
          expression={isOn}
          truthy={<Body>The switch is on</Body>}
          falsy={<Body>The switch is off</Body>}
        />
      </Exhibit>
    </>
  );
}
