/*
 * Holds the Russian texts of the banners, the notices, the bottom toolbar and the data-sharing
 * dialog as one nested object of plain strings.
 */
import type { shell as english } from '../en-US/shell';

/**
 * The annotation makes the compiler report a key that the English table has and this one lacks.
 * Names in double braces, such as {{blockchains}}, belong to the program and stay as they are in
 * English.
 */
export const shell: typeof english = {
  banners: {
    connection_issues: 'Проблемы с подключением',
    sync_blockchain: {
      title: 'Синхронизация блокчейна',
      content: 'Обновляем ваши балансы',
    },
    app_offline: 'Похоже, устройство не в сети',
  },
  connection_problems: {
    message: 'К сожалению, часть ваших данных обновляется с задержкой: {{blockchains}}',
  },
  outdated_blocks_alert: {
    message: 'К сожалению, ваши данные обновляются с задержкой',
    last_update: 'Последнее обновление:',
  },
  bottom_toolbar: {
    exchange: 'Биржа',
    your_assets: 'Мои активы',
    address_book: 'Адресная книга',
    settings: 'Ещё',
    zorvacrowd: 'Zorva Crowd',
  },
  share_anonymous_data_modal: {
    title: 'Помогите улучшить Zorva: делитесь данными об использовании',
    body: 'Мы собираем анонимные данные, чтобы понимать, как используется Zorva, и планировать развитие. Мы будем благодарны за помощь, но это необязательно, и выбор можно изменить в любой момент',
    cta: 'делиться данными',
    secondary_cta: 'не делиться',
  },
};
