import type { shell as english } from '../en-US/shell';

export const shell: typeof english = {
  banners: {
    connection_issues: 'Problemi di connessione',
    sync_blockchain: {
      title: 'Sincronizzazione blockchain',
      content: 'Stiamo aggiornando i tuoi saldi',
    },
    app_offline: 'Il dispositivo sembra essere offline',
  },
  connection_problems: {
    message: "Spiacenti, l'aggiornamento di alcuni tuoi dati è in ritardo: {{blockchains}}",
  },
  outdated_blocks_alert: {
    message: "Spiacenti, l'aggiornamento dei tuoi dati è in ritardo",
    last_update: 'Ultimo aggiornamento:',
  },
  bottom_toolbar: {
    exchange: 'Exchange',
    your_assets: 'I tuoi asset',
    address_book: 'Rubrica',
    settings: 'Altro',
    zorvacrowd: 'Zorva Crowd',
  },
  share_anonymous_data_modal: {
    title: 'Aiutaci a migliorare Zorva condividendo come la usi',
    body: 'Raccogliamo dati anonimi per capire come viene usata Zorva e orientare gli sviluppi futuri. Apprezziamo il tuo aiuto, ma la scelta è facoltativa e puoi cambiarla in qualsiasi momento',
    cta: 'condividi dati anonimi',
    secondary_cta: 'non condividere',
  },
};
