import { BUTTON_VARIANTS } from '~/lib/buttonVariants';
import { DIALOG_VARIANTS } from '~/lib/dialogVariants';
import type { PlainRecord } from '~/lib/equality';
import { messageOf } from '~/lib/namedError';
import { get } from '~/lib/path';
import {
  anyRecord,
  boolean,
  type Checked,
  count,
  excerpt,
  fail,
  matching,
  oneOf,
  type Rule,
  required,
  text,
  where,
} from '~/lib/schema';
import { isPageName, OPEN_PAGES, type Page, pageProps } from '../navigator/pageProps';

// Banners, dialogs and page stacks come from hosted documents that nobody signs, and are shown next to a key store.
// Everything of theirs passes here, and what the application cannot draw or must not do stays outside.

const withheld: Rule<never> = () => fail('is for the application to give');

/** Rules of what each page is given; what the application alone can give, content cannot. */
const contentProps = Object.fromEntries(
  Object.entries(pageProps).map(([name, props]: [string, Props]) => [
    name,
    excerpt(
      Object.fromEntries(
        Object.entries(props).map(([prop, { kind = withheld, required: isRequired }]) => [
          prop,
          isRequired ? required(kind) : kind,
        ]),
      ),
    ),
  ]),
);
type Props = Readonly<Record<string, { readonly required: boolean; readonly kind?: Rule<unknown> }>>;

/** An entry of the page stack. One that the application does not know shows the wallet page, as the navigator has it. */
function toPage(value: unknown): Page {
  const { name, props } = entry(value);
  if (!isPageName(name)) return { name } as Page;
  if (!OPEN_PAGES.has(name)) fail(`leads to ${name}, which only the application opens`);
  const checked = contentProps[name]!(props ?? {});
  return (props ? { name, props: checked } : { name }) as Page;
}

const entry = excerpt({ name: required(text), props: anyRecord });

const pageStack: Rule<readonly Page[]> = (value) =>
  Array.isArray(value) && value.length > 0 ? value.map(toPage) : fail('needs to be a list of pages');

/** What an action is given. The marks by which our own records are built anew do not come from outside. */
const props: Rule<PlainRecord> = (value) =>
  JSON.parse(JSON.stringify(anyRecord(value)), (name, member) =>
    /^(on[A-Z]|__|@@)/.test(name) ? undefined : member,
  );

const button = excerpt({
  text,
  /** An action string. */
  action: text,
  actionProps: props,
  disabled: boolean,
  variant: oneOf(BUTTON_VARIANTS),
  icon: text,
});

/** It can always be closed: no workflow of ours would ever do so. */
const dialog = excerpt({
  variant: oneOf(DIALOG_VARIANTS),
  icon: text,
  iconProps: excerpt({
    icon: text,
    color: text,
    backgroundColor: text,
    fontSize: text,
    rotating: boolean,
    isGreyScale: boolean,
    autoWidth: boolean,
    autoHeight: boolean,
  }),
  image: text,
  title: text,
  text,
  primaryButton: button,
  secondaryButton: button,
  safeButton: button,
});
export type RemoteDialog = Checked<typeof dialog>;

/** A name, "#" and digits, or one function of numbers: nothing that could end the style it is put into. */
const color = matching(/^(#?\w+|[a-z]+\([\w\s.,%/+-]+\))$/i);

const texts: Rule<Readonly<Record<string, string>>> = (value) =>
  Object.fromEntries(
    Object.entries(anyRecord(value)).filter(
      (entry): entry is [string, string] => typeof entry[1] === 'string',
    ),
  );

const banner = where(
  excerpt({
    id: text,
    content: text,
    /** By the user's identity status, in place of `content`. */
    contents: texts,
    /** "countdown", or the ordinary one. */
    template: text,
    leadingIcon: text,
    leadingImg: text,
    trailingNode: text,
    /** When a countdown ends, in Unix seconds. */
    endTime: excerpt({ seconds: required(count) }),
    fromColor: color,
    toColor: color,
    /** An action string, or "modal". */
    action: text,
    actionProps: props,
    modal: dialog,
    /** Before the modal opens. */
    requiredTier: count,
    configuration: excerpt({
      /** The application's versions that show the banner. */
      appVersionSemVer: String,
      /** The last second, in Unix time. One that cannot be read has passed. */
      visibleUntil: (value) => ({ seconds: Number(get(value, 'seconds')) || 0 }),
      /** No other banner is shown beside it. */
      isSolo: Boolean,
      /** It goes once it has been tapped. */
      singleVisualization: Boolean,
    }),
  }),
  ({ template, endTime }) => template === 'countdown' && !endTime && 'counts down to nothing',
);
export type Banner = Checked<typeof banner> & { readonly id: string; readonly content: string };

const deepLink = where(
  excerpt({ requiredTier: count, pageStack, modal: dialog }),
  (document) => Object.keys(document).length === 0 && 'leads nowhere',
);
export type DeepLinkDocument = Checked<typeof deepLink>;

/** Each answers nothing for what cannot be used at all. */
export const readPage = orNothing(toPage);
export const readDeepLinkDocument = orNothing(deepLink);
export const readBanner = orNothing((value): Banner => ({ id: '', content: '', ...banner(value) }));

/** In characters, and in records within one another. What is larger is no content, and would only block the application. */
const LONGEST = 100_000;
const DEEPEST = 20;

const depthOf = (value: unknown): number =>
  typeof value === 'object' && value !== null ? 1 + Math.max(0, ...Object.values(value).map(depthOf)) : 0;

function orNothing<Result>(rule: Rule<Result>): Rule<Result | undefined> {
  return (value) => {
    try {
      if (JSON.stringify(value)?.length > LONGEST || depthOf(value) > DEEPEST) fail('is too large');
      return rule(value);
    } catch (error) {
      console.warn('A remote record is left out:', messageOf(error), value);
      return undefined;
    }
  };
}
