import { type AriaAttributes, createContext, useContext } from 'react';
import { lookUp } from '~/lib/ownKey';
import { type TranslationKey, translateText } from '~/translations';

// What assistive technology says of a control that shows no text of its own.

const ICONS = {
  add: 'exchange.add',
  add_circle: 'exchange.add',
  // The sign itself: it is read out in the listener's language.
  backspace: '⌫',
  cancel: 'shared.close',
  check: 'shared.confirm',
  chevron_left: 'shared.go_back',
  chevron_right: 'shared.next',
  close: 'shared.close',
  copy: 'shared.copy',
  delete: 'contact_detail.clear',
  face_id: 'shared.faceid_cta',
  fingerprint: 'shared.fingerprint_cta',
  info: 'shared.learn_more',
  qr_code: 'shared.receive',
  search: 'shared.search',
  send: 'shared.send',
  share: 'shared.share',
  swap_vert: 'shared.swap',
  touch_id: 'shared.touchid_cta',
  tune: 'send_details.advanced_settings',
  visibility: 'hidden_assets.show_action',
  visibility_off: 'hidden_assets.hide_action',
} satisfies Record<string, TranslationKey | '⌫'>;

/** The name of a button that is nothing but an icon. Where the icon means something else, the button says so itself. */
export function nameOfIcon(icon: string): string | undefined {
  const isPicture = icon.includes(':');
  return isPicture ? undefined : translateText(lookUp(ICONS, icon) ?? icon.replaceAll('_', ' '));
}

/** The element whose text names the controls of a row. */
export const RowTitle = createContext<string | undefined>(undefined);

type Name = Pick<AriaAttributes, 'aria-label' | 'aria-labelledby'> & { readonly id?: string };

/** Takes from a control's properties what names it. Without a name, the control of a row has that of the row. */
export function useName<Props extends Name>({
  id,
  'aria-label': label,
  'aria-labelledby': labelledBy,
  ...others
}: Props) {
  const rowTitle = useContext(RowTitle);
  const isNamed = Boolean(id || label || labelledBy);
  return {
    name: { id, 'aria-label': label, 'aria-labelledby': isNamed ? labelledBy : rowTitle },
    others,
  };
}
