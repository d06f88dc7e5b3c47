/*
 * Renders the text components with fixed samples, one Exhibit for each, going through their
 * levels, colours and special flags. There is no state and no callback, so the output depends on
 * the props written here alone.
 */
import { Address } from '~/components/atoms/Address';
import { Body } from '~/components/atoms/Body';
import { Caption } from '~/components/atoms/Caption';
import { FormattedDate } from '~/components/atoms/FormattedDate';
import { Heading } from '~/components/atoms/Heading';
import { Input } from '~/components/atoms/Input';
import { Label } from '~/components/atoms/Label';
import { Link } from '~/components/atoms/Link';
import { Overline } from '~/components/atoms/Overline';
import { Subtitle } from '~/components/atoms/Subtitle';
import { Superscript } from '~/components/atoms/Superscript';
import { Unseen } from '~/components/atoms/Unseen';
import { ETHEREUM } from '~/lib/asset';
import { Exhibit } from './exhibits';

/**
 * Written in lower case throughout, so any capitals on the screen were put there by the formatting
 * and not by this value. The short and the full form use the same address and can be compared.
 */
const ADDRESS = '0x52908400098527886e0f7030069857d2e4169ee7';

/**
 * Some samples depend on how they are written. The preformatted Subtitle is a string in braces,
 * because plain JSX text would lose the line break and its indentation. Label and Input must share
 * the id 'labelled', or a press on the label would not find the field. The full address is one
 * word without spaces, so `overflowWrap: 'anywhere'` is what lets it break in a narrow box. The
 * text in Unseen begins with its comma, so that the sentence reads correctly with or without it.
 */
export const Texts = () => (
  <>
    <Exhibit name="Heading">
      <Heading>One</Heading>
      <Heading level={2}>Level two</Heading>
      <Heading level={3}>Level three</Heading>
      <Heading level={4}>Level four</Heading>
      <Heading level={5}>Level five</Heading>
      <Heading level={6}>Level six</Heading>
    </Exhibit>
    <Exhibit name="Body">
      <Body>Level 1: your keys stay on this device, and only you can spend what lies in the wallet.</Body>
      <Body level={2}>Level 2: your keys stay on this device, and only you can spend what lies in it.</Body>
      <Body color="danger" fontWeight="weightBold">
        In another colour, and bold
      </Body>
    </Exhibit>
    <Exhibit name="Subtitle">
      <Subtitle>Level 1</Subtitle>
      <Subtitle level={2}>Level 2</Subtitle>
      <Subtitle preformatted>{'Preformatted:\n  the second   line'}</Subtitle>
    </Exhibit>
    <Exhibit name="Caption">
      <Caption>Below a field or a picture</Caption>
      <Caption color="primary" disabled>
        Disabled, whatever its colour
      </Caption>
    </Exhibit>
    <Exhibit name="Overline">
      <Overline>Above a title</Overline>
    </Exhibit>
    <Exhibit name="Unseen">
      <div>
        Behind these words are others<Unseen>, which are only read aloud</Unseen>
      </div>
    </Exhibit>
    <Exhibit name="Superscript">
      <div>
        1 204.50
        <Superscript color="primary">CHF</Superscript>
      </div>
    </Exhibit>
    <Exhibit name="Label">
      <Label id="labelled">A press here takes the focus to the field</Label>
      <Input id="labelled" />
    </Exhibit>
    <Exhibit name="Address">
      <div>
        <Address address={ADDRESS} blockchain={ETHEREUM} short />
      </div>
      <div style={{ overflowWrap: 'anywhere' }}>
        <Address address={ADDRESS} blockchain={ETHEREUM} short={false} />
      </div>
    </Exhibit>
    <Exhibit name="FormattedDate">
      <FormattedDate date={1709647402} />
    </Exhibit>
    <Exhibit name="Link">
      <Link href="https://example.org/">Opens outside the application</Link>
    </Exhibit>
  </>
);
