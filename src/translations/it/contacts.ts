/*
 * Holds the Italian texts for the address book and for the form that edits one contact.
 */
import type { contacts as english } from '../en-US/contacts';

/**
 * `contact_detail` names both a group and a row within it, so a key has to go on to the inner
 * name: a path that stops at the group finds no text and is returned unchanged. No row here has a
 * place for a value.
 */
export const contacts: typeof english = {
  contacts: {
    title: 'Rubrica',
    empty_list_message: 'Non hai ancora contatti',
    add_first_contact: 'Aggiungi il tuo primo contatto',
    empty_state_title: 'Rubrica vuota',
    empty_state_body: 'Salva gli indirizzi Ethereum e Bitcoin che usi più spesso',
    empty_state_button: 'Crea nuovo',
  },
  contact_detail: {
    contact_detail: 'Dettagli contatto',
    delete_contact: 'Elimina contatto',
    save_contact: 'Salva contatto',
    input_name_placeholder: 'Nome',
    eth_input_address_placeholder: 'Indirizzo ETH',
    btc_input_address_placeholder: 'Indirizzo BTC',
    missing_fields: 'Campi mancanti',
    error_address_missing: 'Inserisci almeno un indirizzo',
    error_name_missing: 'Nome mancante',
    recipient: 'Destinatario',
    scan_qr: 'Scansiona un codice QR',
    paste: 'Incolla dagli appunti',
    clear: 'Cancella indirizzo',
    ltc_input_address_placeholder: 'Indirizzo LTC',
  },
};
