import type { send as english } from '../en-US/send';

export const send: typeof english = {
  send: {
    title: 'Перевод',
    available: '{{symbol}} доступно',
    from_personal_wallet: 'Из личного кошелька',
    select_recipient: 'Выберите получателя',
    modals: {
      invalid_transaction: {
        title: 'Недопустимая транзакция',
        message: 'Проверьте параметры транзакции или свяжитесь с владельцем адреса получателя.',
      },
      gas_exceeded: {
        title: 'Слишком низкий лимит газа',
        message_part_one: 'Лимит газа слишком низкий для вашей транзакции. Увеличьте значение.',
      },
      connection_error: {
        title: 'Ошибка сети',
        message_part_one: 'К сожалению, возникли проблемы с сетью. Повторите попытку позже.',
      },
      address: {
        contacts: 'Выбрать из контактов',
      },
      insufficient_funds: {
        title: 'Недостаточно средств',
        message:
          'Недостаточно {{symbol}} для оплаты комиссии за транзакцию. Пополните баланс и повторите попытку.',
        action: 'Пополнить',
        skip: 'Не сейчас',
      },
    },
  },
  send_details: {
    priority: 'Приоритет',
    priority_field: 'Цена газа',
    gas_limit: 'Лимит газа',
    unit: 'ед.',
    auto: 'Авто',
    low: 'Низкий',
    normal: 'Обычный',
    high: 'Высокий',
    advanced: 'Расширенные',
    advanced_settings: 'Расширенные настройки',
    data_hex_label: 'Данные',
    data_hex_placeholder: 'В шестнадцатеричном виде',
  },
  confirm_transaction: {
    title: 'Проверьте транзакцию',
    cta: 'Подтвердить',
    token: 'Токен',
    amount: 'Сумма',
    recipient: 'Получатель',
    estimated_fee_consumption: 'Ожидаемая комиссия',
  },
  transaction_review: {
    title: 'Проверка транзакции',
    recipient: 'Получатель',
    amount: 'Сумма',
    fee: 'Комиссия',
    reference_currency: 'Валюта отображения',
    confirmCta: 'Подтвердить паролем',
    confirm_with_Fingerprint_cta: 'Подтвердить отпечатком',
    modal_title: 'Подтвердите транзакцию',
  },
  transaction_complete: {
    title: 'Успешно',
    message: 'Ваша транзакция отправлена в сеть. Скоро она появится в блокчейне.',
  },
  ico_user_verified: {
    text: 'Требуется поле данных',
    secondary_text: 'Чтобы отправить сумму на этот адрес, укажите в поле данных действующий уровень 1',
    cta: 'Заполнить за меня',
    secondary_cta: 'Не заполнять',
  },
  ico_user_unverified: {
    text: 'Авторизация',
    text_alt: 'Требуется авторизация',
    secondary_text: 'Чтобы отправить сумму на этот адрес, нужна авторизация',
    secondary_text_alt: 'Чтобы отправить сумму на этот адрес, подтвердите личность (уровень 1)',
    cta: 'Получить авторизацию',
    cta_alt: 'Продолжить',
    secondary_cta: 'Пропустить',
    secondary_cta_alt: 'Пропустить пока',
  },
  edit_address: {
    title: 'Изменить адрес',
    recipient_address: 'Адрес получателя',
    error: 'Недопустимый адрес',
  },
  invalid_address_error: {
    title: 'Недопустимый адрес',
    message: 'Это недопустимый адрес. Проверьте его и повторите попытку',
    edit_address: 'Изменить адрес',
  },
};
