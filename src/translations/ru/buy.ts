/*
 * Russian texts for buying crypto by card or bank transfer: the order page, payment statuses,
 * transfer details, method choice and identity check. The statuses are masculine to agree with
 * платёж, so they would read wrongly beside a noun of another gender. The method names wire and
 * card are in the instrumental case, answering how to buy, and don't work as standalone labels.
 */
import type { buy as english } from '../en-US/buy';

/**
 * The Russian wording is built so that inserted values need no case endings: in user_blocked the
 * noun актива carries the case and {{assetName}} follows unchanged. min_amount adds no currency
 * itself, so {{amount}} should include it: "50 EUR" gives "Минимум 50 EUR". {{tier}} is a bare
 * number, 2 giving "уровень 2". The unopened text promises that nothing has been charged yet, so
 * it suits only a payment page that did not open. notes is a list, not keyed strings, so its
 * entries are told apart by position alone.
 */
export const buy: typeof english = {
  fiat_purchase_page: {
    title: 'Купить {{symbol}}',
    min_amount: 'Минимум {{amount}}',
    min_amount_snackbar: 'Минимальная сумма покупки — {{amount}}',
    confirm_order: 'Подтвердить покупку',
    confirm_order_text: 'Введите пароль, чтобы подтвердить покупку',
    updating: 'Обновление...',
    preparing: 'Готовим ваш платёж',
    unopened: {
      title: 'Не удалось открыть страницу оплаты',
      text: 'Откройте её сейчас, чтобы завершить покупку. С вас пока ничего не списано.',
      cta: 'Открыть страницу оплаты',
    },
  },
  fiat_purchase_details_page: {
    title: 'Сведения о платеже',
    payment_id: 'ID платежа',
  },
  fiat_purchase_statuses: {
    submitted: 'Отправлен',
    declined: 'Отклонён',
    refunded: 'Возвращён',
    approved: 'Одобрен',
  },
  wire_transfer: {
    title: 'Купить {{symbol}} банковским переводом',
    cta: 'Поделиться реквизитами',
    reference: {
      label: 'Номер платежа',
      note: 'Обязательно укажите этот номер в назначении перевода',
    },
    benificiary: {
      label: 'Получатель',
    },
    iban: {
      label: 'IBAN',
    },
    bic: {
      label: 'BIC',
    },
    bank: {
      label: 'Банк',
    },
    notes: [
      'Укажите номер платежа точно так, как он показан',
      'Проверьте реквизиты, прежде чем подтвердить перевод',
      'Ваш банк может взять комиссию за перевод',
    ],
    share_subject: 'Реквизиты для перевода',
    copy_snackbar: 'Скопировано в буфер обмена',
    user_blocked: {
      title: 'Действует блокировка',
      text: 'Сейчас вам недоступна покупка актива {{assetName}}. За подробностями обратитесь в службу поддержки.',
    },
  },
  buy_asset: {
    buy_asset_sheet: {
      title: 'Купить картой или банковским переводом',
      fiat_backed: 'Токены, обеспеченные валютой',
      other_assets: 'Другие активы',
    },
    buy_method_sheet: {
      title: 'Выберите способ покупки',
      wire: 'Банковским переводом',
      card: 'Кредитной картой',
      suggested: 'Дешевле',
    },
    kyc_required: {
      title: 'Требуется подтверждение личности',
      text: 'Чтобы купить криптовалюту банковским переводом, подтвердите личность (уровень {{tier}})',
      cta_start: 'Начать проверку',
      cta_pending: 'Идёт проверка',
    },
    tos_page: {
      title: 'Условия использования',
      cta: 'Принять и продолжить',
    },
    unavailable: 'Недоступно для покупки',
  },
};
