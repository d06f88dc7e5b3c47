import isPropValid from '@emotion/is-prop-valid';
// biome-ignore lint/style/noRestrictedImports: this is where it is made.
import { styled as plain, type Styled } from 'styled-components';

/** Valid attributes by their names, but style properties here; and raw markup, which no property may bring. */
const NEVER = new Set([
  'color',
  'dangerouslySetInnerHTML',
  'direction',
  'fontFamily',
  'fontSize',
  'fontWeight',
  'wrap',
]);

/** The boxes of a field are told its whole state; what the user typed belongs to the control alone. */
const FOR_CONTROLS = new Set(['checked', 'disabled', 'name', 'value']);
const CONTROLS = new Set(['button', 'fieldset', 'form', 'iframe', 'input', 'option', 'select', 'textarea']);

const shouldForwardProp = (name: string, target: unknown): boolean =>
  typeof target !== 'string' ||
  (isPropValid(name) && !NEVER.has(name) && (!FOR_CONTROLS.has(name) || CONTROLS.has(target)));

/**
 * `styled` of the application: an element of the page gets what is an attribute of it, never what only styles it.
 * Another component gets everything.
 *
 * @example
 * const Line = styled.hr<{ color: ColorKey }>`
 *   border-color: ${getFromColors('color')};
 * `;
 */
export const styled = new Proxy(plain, {
  get: (_, tag: 'div') => plain[tag].withConfig({ shouldForwardProp }),
  apply: (_, __, [target]: ['div']) => plain(target).withConfig({ shouldForwardProp }),
}) as Styled;
