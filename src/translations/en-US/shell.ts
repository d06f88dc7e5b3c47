/**
 * Supplies the English texts for the frame around the screens: connection and sync banners, the
 * delay notices, the bottom toolbar and the request to share usage data. The blockchains slot
 * closes its sentence after "the", so the caller passes names ready for reading, such as "Bitcoin,
 * Ethereum". By contrast, last_update has no slot and ends in "on", so the date has to be placed
 * after it. The toolbar key settings is labelled "More", the same word that the preferences title
 * uses.
 */
export const shell = {
  banners: {
    connection_issues: 'Connection Issues',
    sync_blockchain: {
      title: 'Blockchain Sync',
      content: 'We are updating your balances',
    },
    app_offline: 'Your device seems to be offline',
  },
  connection_problems: {
    message: "Sorry, we're experiencing delays in updating your data related to the {{blockchains}}",
  },
  outdated_blocks_alert: {
    message: 'Sorry, we are experiencing delay in updating your data',
    last_update: 'Last update on',
  },
  bottom_toolbar: {
    exchange: 'Exchange',
    your_assets: 'Your Assets',
    address_book: 'Address Book',
    settings: 'More',
    zorvacrowd: 'Zorva Crowd',
  },
  share_anonymous_data_modal: {
    title: 'Help improve Zorva by sharing usage patterns',
    body: 'We collect anonymous data to understand how Zorva is used and inform future development. Whilst we appreciate your help to make Zorva better, this is an optional choice and can be changed at any time',
    cta: 'share anonymous data',
    secondary_cta: 'do not share',
  },
};
