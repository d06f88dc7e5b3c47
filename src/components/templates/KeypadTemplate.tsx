import type { ComponentProps } from 'react';
import { Flex } from '../atoms/Flex';
import { NumericKeyboard } from '../molecules/NumericKeyboard';
import { styled } from '../styled';
import { FlexTemplate } from './FlexTemplate';

/** As wide as the page: the footer around it keeps clear of the edges. */
const Keypad = styled(NumericKeyboard)`
  margin: 0 -16px;
`;

type KeypadTemplateProps = ComponentProps<typeof FlexTemplate> & {
  readonly keypad: ComponentProps<typeof NumericKeyboard> & { readonly 'data-hook'?: string };
};

/** The frame of pages on which an amount is typed: the amounts above the keypad, and below it the way on. */
export const KeypadTemplate = ({ keypad, callToAction, ...others }: KeypadTemplateProps) => (
  <FlexTemplate
    callToAction={
      <Flex>
        <Keypad {...keypad} />
        {callToAction}
      </Flex>
    }
    {...others}
  />
);
