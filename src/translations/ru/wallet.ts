/*
 * Gives the Russian texts of the wallet's screens: adding a token, the details of an asset, hidden
 * assets, the dialog with the deposit address, and the card with balance and interest. It is data
 * without logic, nested by screen and then by state, so a row is reached by its path, such as
 * address_dialog.alert.first_line.bitcoin.
 */
import type { wallet as english } from '../en-US/wallet';

/**
 * Some places have blanks inside the braces, as {{ blockchain }}; the pattern in the test of the
 * tables takes at most one on each side. `title.pegged` needs two values, `blockchain_from` and
 * `blockchain`, whose order is free because the comparison with English sorts the names. The least
 * deposit of 0.0005 BTC is written into `second_line_pbtc` as plain text. Nothing fills it in, so
 * another amount has to be entered here by hand.
 */
export const wallet: typeof english = {
  force_enroll_token: {
    title: 'Добавить токен',
    input_address_placeholder: 'Адрес токена',
  },
  asset_details: {
    empty_list_message: 'Транзакций пока нет',
    empty_list_additional_message: 'Пополните кошелёк и начните управлять своими активами',
    empty_list_cta: 'Пополнить',
    multi_recipient: 'Несколько получателей',
    buy_coming_soon: 'Скоро этот актив можно будет купить',
    swap_coming_soon: 'Скоро этот актив можно будет обменять',
    transfer_disabled: 'У вас нет средств для перевода',
    transfer: 'Перевести',
  },
  token_details: {
    details: 'Подробности',
    address: 'Адрес токена',
    name: 'Название',
    symbol: 'Символ',
    decimals: 'Число знаков после запятой',
    total_supply: 'Общее предложение',
    editable: {
      errors: {
        missing_name: 'Укажите название',
        missing_symbol: 'Укажите символ',
      },
    },
  },
  hidden_assets: {
    title: 'Скрытые активы',
    empty_state: {
      title: 'Нет скрытых активов',
      body: 'Скрывайте криптовалюты в разделе «Мои активы», смахивая карточку',
    },
    show_action_notification: 'Актив снова в вашем кошельке',
    hide_action_notification: 'Скрытые активы находятся в разделе «Ещё»',
    show_action: 'Показать',
    hide_action: 'Скрыть',
    info_action: 'Инфо',
  },
  address_dialog: {
    title: {
      main: 'Адрес {{ blockchain }}',
      token: 'Адрес токенов {{ blockchain }}',
      pegged: 'Обернуть {{ blockchain_from }} в {{ blockchain }}',
    },
    alert: {
      first_line: {
        ethereum: 'Вносите на этот адрес только Ether (ETH) или токены Ethereum',
        bitcoin: 'Вносите на этот адрес только Bitcoin (BTC)',
        litecoin: 'Вносите на этот адрес только Litecoin (LTC)',
        pbtc: 'Вносите на этот адрес только Bitcoin (BTC)',
      },
      second_line: 'Отправка любого другого цифрового актива может привести к его безвозвратной потере',
      second_line_pegged: 'Ваши биткоины будут автоматически токенизированы в Ethereum',
      second_line_pbtc:
        'Ваши биткоины будут автоматически токенизированы в Ethereum. Их можно использовать в атомарном обмене и в DeFi на Ethereum. Минимальная сумма пополнения: 0.0005 BTC',
    },
    no_address: {
      first_line: 'Из-за проблем с подключением адрес сейчас недоступен',
      second_line: 'Проверьте подключение или повторите попытку позже',
    },
    snackbar: {
      share: {
        success: 'Адрес отправлен',
        failure: 'Не удалось поделиться адресом',
      },
      copy: {
        success: 'Адрес скопирован в буфер обмена',
        failure: 'Не удалось скопировать адрес',
      },
    },
  },
  assets: {
    personal_wallet: 'Личный кошелёк',
    statistics: 'Статистика',
  },
  personal_wallet: {
    snackbars: {
      empty_history: 'Транзакций пока нет',
    },
  },
  compound_card: {
    supply_balance: 'Баланс базового актива',
    interest_earned: 'Начисленные проценты',
    supply_rate: 'Текущая годовая ставка % (APR)',
  },
};
