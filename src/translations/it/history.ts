/*
 * Holds the Italian texts for the transaction list and for the details of a single transaction.
 */
import type { history as english } from '../en-US/history';

/**
 * `global_history` is a row of its own, not a group. Statuses that read alike, such as `received`
 * and `received_confirmed`, stay separate because each name is a key that can be asked for.
 * `counterpart` occurs in two groups, and editing one does not change the other. Two purchase
 * statuses expect different values: `symbol` "ETH" gives "Acquisto ETH" when approved, while the
 * refund text takes `currency`. The words under `transaction_history` are feminine to agree with
 * "transazione".
 */
export const history: typeof english = {
  global_history: 'Cronologia transazioni',
  transaction_details: {
    counterpart: {
      from: 'Da',
      to: 'A',
    },
    invalid_message: 'Messaggio di errore',
    date: 'Data',
    block: 'Blocco',
    hash: 'Hash',
    amount: 'Importo',
    fee: 'Commissione',
    reference_currency: 'Valuta di riferimento',
    transaction_history: {
      title: 'Cronologia transazione',
      confirmed: 'Confermata',
      stable: 'Definitiva',
      lost: 'Persa',
      pending: 'In attesa',
    },
    token_address: 'Indirizzo del token',
    transfer: 'Trasferimento',
  },
  transaction_list_item: {
    status: {
      received: 'Ricevuto',
      transferred: 'Trasferito',
      rejected: 'Trasferimento rifiutato',
      received_confirmed: 'Ricevuto',
      transferred_failed: 'Trasferimento fallito',
      transferred_pending: 'Trasferimento in corso',
      transferred_confirmed: 'Trasferito',
      bought: 'Acquistato',
      fiat_purchase_submitted: 'Acquisto inviato',
      fiat_purchase_approved: 'Acquisto {{symbol}}',
      fiat_purchase_declined: 'Acquisto rifiutato',
      fiat_purchase_refunded: 'Rimborso {{currency}}',
      fiat_purchase_detail: 'Con carta',
      fiat_purchase_detail_refunded: 'Su carta',
    },
    counterpart: {
      from: 'Da',
      to: 'A',
    },
  },
};
