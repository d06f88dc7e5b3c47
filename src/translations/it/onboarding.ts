/*
 * Holds the Italian texts for setting up a wallet: the introduction, creating or restoring,
 * writing down and checking the backup phrase, and choosing a password. Some rows are made to be
 * used together, since the text of one can be the value placed in another. `fill` does not
 * translate the values it receives, so the inner row has to be translated first and its result
 * passed on. The phrase length of 12 words is written out in several sentences and is also
 * reflected in the rows `word_1` to `word_12`, so these have to change together.
 */
import type { onboarding as english } from '../en-US/onboarding';

/**
 * `verify_backup.fill_in` expects an ordinal with its noun: the text of `word_3` gives "Inserisci
 * la 3ª parola". `verify_word.fill_words` already contains the noun, so `ordinal_number` is only
 * "3ª"; passing the text of `word_3` would repeat "parola". That row and
 * `restore_phrase.type_words` carry tags and go through `translateMarkup`. The word rows count
 * from 1, whereas the backup pages count from `page0` to `page2`, which matters when a key is
 * built from an index. The minimum of 4 characters in `errors.length` is only wording, so it has
 * to follow the limit that the password check applies.
 */
export const onboarding: typeof english = {
  onboarding: {
    highly_secure_wallet: {
      title: 'Un wallet molto sicuro',
      first_paragraph: 'Le tue chiavi non lasciano mai questo dispositivo',
      second_paragraph: 'Solo tu puoi accedere ai tuoi fondi',
    },
    ethereum_token: {
      title: 'Ether e token Ethereum',
      first_paragraph: 'Invia, ricevi e conserva Ether e qualsiasi token Ethereum',
      second_paragraph: 'Tutti i tuoi asset in un unico posto',
    },
    simple_backup: {
      title: 'Un backup semplice',
      first_paragraph: 'Scrivi 12 parole per salvare il tuo wallet',
      second_paragraph: 'Usale per ripristinarlo su qualsiasi dispositivo',
    },
  },
  create_or_restore: {
    create_new_wallet: 'Crea un nuovo wallet',
    restore: 'Ripristina',
    unlock_your_wallet: 'Sblocca il tuo wallet',
  },
  backup: {
    next: 'Avanti',
    start: 'Inizia il backup',
    title: 'Fai il backup del wallet',
    first_paragraph: "La frase di backup è l'unico modo per ripristinare il tuo wallet",
    second_paragraph: 'Scrivi le 12 parole in ordine e conservale in un posto sicuro',
    warning: 'Chiunque conosca queste parole può spendere i tuoi fondi',
    backup_now: 'Fai il backup ora',
    password_prompt_title: 'Sblocca il tuo wallet',
    password_prompt_cta: 'Sblocca',
    password_prompt_description: 'Inserisci la password per vedere la tua frase di backup',
    page0: {
      title: 'Ogni wallet Zorva ha una frase di backup unica',
      text: 'La frase di backup è composta da 12 parole casuali che ti permettono di recuperare il wallet e accedervi in qualsiasi momento, anche se perdi la password',
    },
    page1: {
      title: 'Chiunque abbia una copia della tua frase di backup può spendere i tuoi fondi',
      text: 'Non condividere mai la frase di backup e conservala offline in un posto sicuro',
    },
    page2: {
      title: 'Non conservare la frase di backup in formato digitale',
      text: 'La cosa migliore è prendere carta e penna e scriverla a mano',
    },
  },
  verify_backup: {
    title: 'Verifica del backup',
    fill_in: 'Inserisci la {{word}}',
    word_1: '1ª parola',
    word_2: '2ª parola',
    word_3: '3ª parola',
    word_4: '4ª parola',
    word_5: '5ª parola',
    word_6: '6ª parola',
    word_7: '7ª parola',
    word_8: '8ª parola',
    word_9: '9ª parola',
    word_10: '10ª parola',
    word_11: '11ª parola',
    word_12: '12ª parola',
    error: 'La parola è sbagliata',
  },
  verify_word: {
    error: 'La parola è sbagliata',
    fill_words: 'Inserisci la {{ordinal_number}} parola <small>della tua frase di backup</small>',
  },
  restore: {
    title: 'Ripristina',
    message_part_one: 'Per ripristinare il wallet ti servono le 12 parole della frase di backup.',
    message_part_two: 'Il wallet presente ora su questo dispositivo verrà sostituito.',
    restore_now: 'Ripristina ora',
  },
  restore_phrase: {
    title: 'Ripristina',
    type_words: 'Scrivi le <strong>12 parole</strong> della tua "frase di backup"',
    separate_words: "Separa le parole con uno spazio, l'ordine è obbligatorio",
    invalid_mnemonic_error: 'La frase non è corretta, controlla e riprova',
  },
  restore_password: {
    title: 'Ripristina',
    set_password: "Imposta una password per controllare l'accesso al tuo wallet",
  },
  password_form: {
    enter_password: 'Crea una password',
    repeat_password: 'Ripeti la password',
    cta_text: 'Crea',
    errors: {
      length: 'La password deve contenere almeno 4 caratteri',
      match: 'La password e la conferma non corrispondono.',
      old_password: 'La vecchia password non è valida',
    },
  },
  nobackup: {
    title: 'Non hai ancora fatto il backup del wallet',
    description: 'Senza il backup del wallet potresti perdere tutti i tuoi fondi',
    main_cta: 'Fai il backup ora',
    secondary_cta: 'Salta per ora',
  },
  terms_of_service: {
    title: 'Termini di servizio',
    btn_label: 'Accetto',
    not_loaded: 'Impossibile caricare i termini',
  },
  create_new_wallet: {
    page_title: 'Crea un nuovo wallet',
    message: 'Zorva non conserva le tue chiavi e non può recuperare la tua password',
  },
  show_backup: {
    page_title: 'Frase di backup',
    alert_title: 'Questa è la frase di backup del tuo wallet',
    alert_contents: 'Scrivi le parole in ordine e conservale in un posto sicuro',
    cta_label: 'Inizia la verifica',
  },
};
