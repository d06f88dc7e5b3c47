/*
 * Supplies the Russian texts for exchanging tokens: the form with its balance and rate, the
 * warnings, and the dialogs for success, identity checks and blocked users.
 */
import type { swap as english } from '../en-US/swap';

/**
 * The places `balance`, `symbol` and `tier` are filled in by name. They may move within a
 * sentence, but renaming or dropping one makes the row differ from the English one and fails the
 * test of the tables.
 */
export const swap: typeof english = {
  defi_exchange: {
    title: 'DeFi-биржа',
  },
  token_swap_page: {
    title: 'Атомарный обмен',
    balance: 'Баланс: {{balance}}',
    review: 'Проверить обмен',
    confirm: 'Подтвердить обмен',
    sheet_title: 'Выберите актив',
    exchange_rate: 'Курс обмена',
    no_funds: 'Нет средств',
    min_amount: 'Введите сумму для обмена',
    not_enough_funds: 'Недостаточный баланс {{symbol}}',
    not_offered: 'Этот обмен сейчас недоступен',
    rate_fallen: 'Курс обмена снизился. Проверьте условия, прежде чем подтвердить обмен.',
    fees_warning: 'Комиссия будет списана с вашего баланса ETH',
    success_dialog: {
      title: 'Обмен выполнен',
      text: 'Ваши токены уже в пути! Вы увидите их в личном кошельке, как только обновится блокчейн.',
    },
    kyc_required: {
      title: 'Требуется подтверждение личности',
      text: 'Чтобы обменивать токены, подтвердите личность (уровень {{tier}})',
      cta_start: 'Начать проверку',
      cta_pending: 'Идёт проверка',
    },
    user_blocked: {
      title: 'Действует блокировка',
      text: 'Сейчас вам недоступен обмен пары {{symbol}}. За подробностями обратитесь в службу поддержки.',
    },
  },
};
