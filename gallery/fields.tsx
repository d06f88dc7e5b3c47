/*
 * Puts the atoms of a form field together with the colour mixins, and shows each state on a bright
 * and on a dark background. Field joins the fixed state of a sample with the live focus and passes
 * the result to the container, input, icon, underline and assistive text, so that their colours
 * change together. Fieldset repeats the same four samples for a variant, and Fields adds the plain
 * input and text area.
 */
import { useState } from 'react';
import { FieldContainer } from '~/components/atoms/FieldContainer';
import { Flex } from '~/components/atoms/Flex';
import { Icon } from '~/components/atoms/Icon/Icon';
import { Input } from '~/components/atoms/Input';
import { LineRipple } from '~/components/atoms/LineRipple';
import { TextArea } from '~/components/atoms/TextArea';
import {
  caretColor,
  type FieldState,
  type FieldVariant,
  getTrailingIconColor,
  rippleColor,
  stateColor,
  textColor,
} from '~/components/fieldMixins';
import { styled } from '~/components/styled';
import { Exhibit } from './exhibits';

/**
 * The mixins read the field state from the props, which is why the whole state is spread onto this
 * control. The remaining rules take away the border, padding and background, since FieldContainer
 * draws the box around it.
 */
const Control = styled(Input)<FieldState>`
  ${textColor}
  ${caretColor}
  border: none;
  padding: 0;
  background: none;
  font: inherit;
`;

const Underline = styled(LineRipple)<FieldState>`
  ${rippleColor}
`;

const Assistive = styled.div<FieldState>`
  ${stateColor}
  padding: 4px 12px;
  font-size: 12px;
`;

type Sample = FieldState & { readonly text: string; readonly disabled?: boolean };

/** The atoms of a field together, as the composite fields draw them. */
function Field({ text, ...given }: Sample) {
  // The prop only supplies the first value. After that focus and blur decide, so the "Active"
  // sample starts active without focus and becomes inactive once it has been focused and left.
  const [isActive, setIsActive] = useState(given.isActive);
  // isActive comes after the spread so that the live value replaces the one given at the start.
  const state = { ...given, isActive };
  return (
    <Flex>
      <FieldContainer {...state} data-hook={text}>
        <Control
          {...state}
          defaultValue={text}
          aria-label={text}
          onFocus={() => setIsActive(true)}
          onBlur={() => setIsActive(false)}
        />
        <Icon icon="visibility" color={null} style={{ color: getTrailingIconColor(state) }} />
      </FieldContainer>
      <Underline {...state} />
      <Assistive {...state}>{given.hasErrors ? 'Must be a number' : 'What belongs here'}</Assistive>
    </Flex>
  );
}

const Fieldset = ({ variant }: { variant: FieldVariant }) => (
  <>
    <Field variant={variant} text="Normal" />
    <Field variant={variant} text="Active" isActive />
    <Field variant={variant} text="Wrong" hasErrors />
    <Field variant={variant} text="Disabled" disabled />
  </>
);

/**
 * The text area ends in a run of 60 characters without a space ('0x52908400' six times), which
 * shows how a word longer than the line is handled.
 */
export const Fields = () => (
  <>
    <Exhibit name="FieldContainer">
      <Fieldset variant="onBrightBackground" />
    </Exhibit>
    <Exhibit name="FieldContainer on dark" isDark>
      <Fieldset variant="onDarkBackground" />
    </Exhibit>
    <Exhibit name="Input">
      <Input defaultValue="Text" aria-label="Text" />
      <Input type="number" defaultValue="12" aria-label="Number" />
    </Exhibit>
    <Exhibit name="TextArea">
      <TextArea
        rows={3}
        aria-label="Long words"
        defaultValue={`A word that is too long for one line: ${'0x52908400'.repeat(6)}`}
      />
    </Exhibit>
  </>
);
