import type { history as english } from '../en-US/history';

export const history: typeof english = {
  global_history: 'История транзакций',
  transaction_details: {
    counterpart: {
      from: 'От',
      to: 'Кому',
    },
    invalid_message: 'Сообщение об ошибке',
    date: 'Дата',
    block: 'Блок',
    hash: 'Хеш',
    amount: 'Сумма',
    fee: 'Комиссия',
    reference_currency: 'Валюта отображения',
    transaction_history: {
      title: 'История транзакции',
      confirmed: 'Подтверждена',
      stable: 'Завершена',
      lost: 'Потеряна',
      pending: 'В обработке',
    },
    token_address: 'Адрес токена',
    transfer: 'Перевод',
  },
  transaction_list_item: {
    status: {
      received: 'Получено',
      transferred: 'Переведено',
      rejected: 'Перевод отклонён',
      received_confirmed: 'Получено',
      transferred_failed: 'Перевод не удался',
      transferred_pending: 'Перевод в обработке',
      transferred_confirmed: 'Переведено',
      bought: 'Куплено',
      fiat_purchase_submitted: 'Покупка отправлена',
      fiat_purchase_approved: 'Покупка {{symbol}}',
      fiat_purchase_declined: 'Покупка отклонена',
      fiat_purchase_refunded: 'Возврат {{currency}}',
      fiat_purchase_detail: 'Картой',
      fiat_purchase_detail_refunded: 'На карту',
    },
    counterpart: {
      from: 'От',
      to: 'Кому',
    },
  },
};
