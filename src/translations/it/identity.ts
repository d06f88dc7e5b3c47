/*
 * Holds the Italian texts that guide a user through identity verification: the banner with the
 * current progress, the dialogs for tiers 1 to 3, and the confirmation of the e-mail and ETH
 * addresses. Which text fits the user's state is decided by the key that the caller asks for;
 * nothing here links one step to the next. No row has a place for a value, so the tier numbers are
 * written into the sentences and any values passed along are ignored.
 */
import type { identity as english } from '../en-US/identity';

/**
 * Similar groups do not share one shape: `kyc_tier1_modal` has only its two button texts, while
 * those for tiers 2 and 3 also have `main` and `secondary`. Code that builds a key from a tier
 * number has to allow for this, because `translateText` returns a path that finds no row as if it
 * were the text. Spelling varies as well, with `tier1_complete` beside `tier_1_rejected`. The
 * `kyc_required` group here speaks of taking part in an ICO and is separate from the groups of
 * that name nested in the purchase, sale and exchange texts.
 */
export const identity: typeof english = {
  kyc_banner: {
    title: "Verifica dell'identità",
    missing_steps: 'Completa gli ultimi passaggi della verifica',
    verify_email: 'Verifica il tuo indirizzo e-mail',
    verify_eth_address: 'Verifica il tuo indirizzo ETH',
    verify_eth_address_pending: 'Stiamo verificando il tuo indirizzo ETH',
    tier1_notification: 'Verifica la tua identità per raggiungere il livello 1',
    tier1_in_progress: 'Verifica di livello 1 in corso',
    tier1_complete: 'Hai raggiunto il livello 1',
    tier2_in_progress: 'Verifica di livello 2 in corso',
    tier_1_rejected: 'La tua richiesta di livello 1 è stata rifiutata',
    tier_2_rejected: 'La tua richiesta di livello 2 è stata rifiutata',
    tier2_complete: 'Hai raggiunto il livello 2',
    tier3_in_progress: 'Verifica di livello 3 in corso',
    eth_verification_missing: 'Il tuo indirizzo ETH non è ancora verificato',
    eth_verification_pending: 'La verifica del tuo indirizzo ETH è in corso',
  },
  kyc_required: {
    title: 'Verifica la tua identità',
    main: 'Devi verificare la tua identità prima di partecipare alla ICO',
    cta: 'Avvia procedura',
    secondary_cta: 'Non ora',
  },
  kyc_address_verified_modal: {
    title: 'Indirizzo verificato',
    text: 'Il tuo indirizzo ETH è ora collegato al tuo account Tokvane',
    cta: 'Procedi',
    secondary_cta: 'Chiudi',
  },
  kyc_tier_two_required: {
    main: 'Verifica di livello 2 richiesta',
    secondary: 'Segui la procedura su Tokvane e verifica la tua identità per investire in questa ICO',
    cta: 'Avvia procedura',
    secondary_cta: 'Non ora',
  },
  kyc_tier_one_missing_eth_confirmation_modal: {
    main: 'Il tuo indirizzo ETH non è ancora verificato',
    secondary: 'Verificalo per completare la verifica di livello 1',
  },
  kyc_tier_one_missing_email_confirmation_modal: {
    main: "Ti abbiamo inviato un'e-mail di verifica",
    secondary: 'Per attivare il tuo account, apri il link appena inviato al tuo indirizzo e-mail',
    cta: 'Controllo la posta',
    secondary_cta: "INVIA DI NUOVO L'E-MAIL",
    resend_success: 'E-mail inviata',
    resend_error: 'Si è verificato un problema, riprova più tardi',
  },
  kyc_tier1_modal: {
    button: 'Verifica la tua identità',
    sub_button: 'Non ora',
  },
  kyc_tier1_approved_modal: {
    main: 'Hai raggiunto il livello 1',
    secondary: 'Continua con il livello 2 per usare tutti i servizi',
    button: 'Vai al livello 2',
    sub_button: 'Non ora',
  },
  kyc_tier2_modal: {
    main: 'Verifica di livello 2',
    secondary: 'Verifica la tua identità per aumentare i tuoi limiti',
    button: 'Avvia procedura',
    sub_button: 'Non ora',
  },
  kyc_tier3_modal: {
    main: 'Verifica di livello 3',
    secondary: "Completa l'ultimo livello per togliere i limiti",
    button: 'Avvia procedura',
    sub_button: 'Non ora',
  },
  kyc_address_verification: {
    unlock_sheet: {
      title: 'Verifica il tuo indirizzo ETH',
      button_text: 'Conferma verifica',
    },
    error: {
      title: 'Si è verificato un errore',
      text: "Il servizio di verifica dell'indirizzo al momento non è disponibile. Riprova più tardi.",
    },
  },
  kyc_tx_missing_funds_dialog: {
    title: 'Fondi insufficienti',
    text: 'Ti servono ETH per pagare la commissione della transazione che verifica il tuo indirizzo',
  },
};
