import type { card as english } from '../en-US/card';

export const card: typeof english = {
  preorder_card_burn: {
    title: 'Идёт сжигание',
    text: 'Ожидаем подтверждения транзакции. Это может занять несколько минут.',
    success: {
      title: 'Успешно',
      text: 'Поздравляем, вы сожгли токены QIR!',
    },
    failure: {
      title: 'Произошла ошибка',
      text: 'Что-то пошло не так, попробуйте ещё раз',
    },
  },
  preorder_card_stake: {
    title: 'Идёт отправка в стейкинг',
    text: 'Ожидаем подтверждения транзакции. Это может занять несколько минут.',
    success: {
      title: 'Успешно',
      text: 'Поздравляем, вы отправили в стейкинг новые токены QIR!',
    },
    failure: {
      title: 'Произошла ошибка',
      text: 'Что-то пошло не так, попробуйте ещё раз',
    },
  },
  card: {
    title: 'Предзаказ карты Zorva',
    cards: {
      basic: {
        name: 'Basic',
        cta: 'Предзаказать Basic',
        reserved: 'Карта Basic заказана',
      },
      vip: {
        name: 'VIP',
        cta: 'Предзаказать VIP',
        reserved: 'Карта VIP заказана',
      },
      black: {
        name: 'Black',
        cta: 'Предзаказать Black',
        reserved: 'Карта Black заказана',
      },
    },
    activation: {
      stake: 'Требуется стейкинг до {{ formattedDate }}',
      stake_action: 'Отправить QIR в стейкинг',
      burn: 'Требуется сжигание',
      burn_action: 'Сжечь QIR',
    },
    swap_qir: {
      cta: 'ОБМЕНЯТЬ криптовалюту на QIR',
    },
    not_enough_tokens: 'У вас недостаточно токенов QIR',
  },
  'manage-card': {
    'section-title': 'Дебетовая карта',
    'preordered-section-title': 'Дебетовая карта',
    text: 'ZORVA CARD',
    'preordered-text': 'ZORVA CARD',
    subtitle: 'Zorva Defi Payment Gateway',
    'preordered-subtitle': 'Zorva Defi Payment Gateway',
    info: 'Предзакажите карту',
    'preordered-info': 'Следите за статусом предзаказа',
  },
};
