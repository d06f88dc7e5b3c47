/*
 * Holds the Italian texts for preordering a card: the progress, success and failure of burning or
 * staking tokens, the three card levels, and the entry that leads to the preorder. A screen asks
 * for a row by its dotted path and gets a finished string; the table itself keeps no state and
 * makes no choice between the variants, which is left to the caller's key.
 */
import type { card as english } from '../en-US/card';

/**
 * Hyphens in names such as 'manage-card' need quotes here but no special care in a key, since a
 * key is split at dots alone. A name containing a dot could not be reached. The spaces inside `{{
 * formattedDate }}` are accepted by `fill`, and the date appears exactly as the caller formatted
 * it: "31/12" gives "Staking richiesto fino al 31/12". The burn and stake blocks repeat some texts
 * under separate paths, so a change to one leaves the other as it was.
 */
export const card: typeof english = {
  preorder_card_burn: {
    title: 'Burn in corso',
    text: 'Stiamo aspettando la conferma della transazione. Potrebbero volerci alcuni minuti.',
    success: {
      title: 'Operazione riuscita',
      text: 'Congratulazioni, hai bruciato i tuoi token QIR!',
    },
    failure: {
      title: 'Si è verificato un errore',
      text: 'Qualcosa è andato storto, riprova',
    },
  },
  preorder_card_stake: {
    title: 'Staking in corso',
    text: 'Stiamo aspettando la conferma della transazione. Potrebbero volerci alcuni minuti.',
    success: {
      title: 'Operazione riuscita',
      text: 'Congratulazioni, hai messo in staking nuovi token QIR!',
    },
    failure: {
      title: 'Si è verificato un errore',
      text: 'Qualcosa è andato storto, riprova',
    },
  },
  card: {
    title: 'Preordina la tua Zorva Card',
    cards: {
      basic: {
        name: 'Basic',
        cta: 'Preordina Basic',
        reserved: 'Carta Basic prenotata',
      },
      vip: {
        name: 'VIP',
        cta: 'Preordina VIP',
        reserved: 'Carta VIP prenotata',
      },
      black: {
        name: 'Black',
        cta: 'Preordina Black',
        reserved: 'Carta Black prenotata',
      },
    },
    activation: {
      stake: 'Staking richiesto fino al {{ formattedDate }}',
      stake_action: 'Metti in staking i tuoi QIR',
      burn: 'Burn richiesto',
      burn_action: 'Brucia i tuoi QIR',
    },
    swap_qir: {
      cta: 'SCAMBIA cripto con QIR',
    },
    not_enough_tokens: 'Non hai abbastanza token QIR',
  },
  'manage-card': {
    'section-title': 'Carta di debito',
    'preordered-section-title': 'Carta di debito',
    text: 'ZORVA CARD',
    'preordered-text': 'ZORVA CARD',
    subtitle: 'Zorva Defi Payment Gateway',
    'preordered-subtitle': 'Zorva Defi Payment Gateway',
    info: 'Preordina la tua carta',
    'preordered-info': 'Segui lo stato del tuo preordine',
  },
};
