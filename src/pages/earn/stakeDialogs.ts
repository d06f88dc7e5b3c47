/*
 * Builds the dialogs that follow a staking transaction, for plain staking as well as for a card's
 * level. Both functions put translation keys together from the activation type, so a new type
 * needs its own texts.
 */
import { environment } from '~/environment';
import type { ActivationType } from '~/store/cards/actions';
import type { Dialog } from '~/store/notifications/actions';
import { translate } from '~/translations';

/**
 * These are prefixes of translation keys: 'staking' leads to 'staking.failure.title'.
 */
export type FailureTexts = 'staking' | `preorder_card_${ActivationType}`;

export const failureDialog = (texts: FailureTexts): Dialog => ({
  variant: 'danger',
  title: translate(`${texts}.failure.title`),
  text: translate(`${texts}.failure.text`),
  primaryButton: { text: translate('shared.ok') },
});

/** That of a card stays until the next one takes its place, which tells what has become of the transaction. */
export function sentDialog(activationType: ActivationType | null, close?: () => void): Dialog {
  // With 'stake' the title is found under 'preorder_card_stake.title', with null under
  // 'staking.success.title'. Without the const assertion the first would widen to a plain string.
  const texts = activationType ? (`preorder_card_${activationType}` as const) : 'staking.success';
  const picture = activationType === 'stake' ? 'trending_up' : 'burn';
  return {
    variant: 'success',
    title: translate(`${texts}.title`),
    text: translate(`${texts}.text`),
    icon: `${environment.staticContentHost}/images/${picture}.gif`,
    iconProps: { autoHeight: activationType === 'burn', autoWidth: activationType === 'stake' },
    primaryButton: activationType ? undefined : { text: translate('shared.proceed'), action: close },
    closeable: false,
  };
}
