import type { settings as english } from '../en-US/settings';

export const settings: typeof english = {
  turn_on_fingerprint_info: {
    cta_alt: 'Понятно',
    text_alt:
      'Убедитесь, что устройство поддерживает отпечатки пальцев. Включите их в настройках устройства, чтобы пользоваться быстрой разблокировкой',
  },
  turn_on_touchid_info: {
    cta_alt: 'Понятно',
    text_alt: 'Включите Touch ID в настройках устройства, чтобы пользоваться быстрой разблокировкой',
  },
  turn_on_faceid_info: {
    cta_alt: 'Понятно',
    text_alt: 'Включите Face ID в настройках устройства, чтобы пользоваться быстрой разблокировкой',
  },
  send_us_a_report: {
    title: 'Сообщить о проблеме',
    textarea_placeholder: 'Опишите проблему...',
    textarea_description: 'Не забудьте указать, когда возникла проблема и что вы делали.',
    email_input_placeholder: 'Эл. почта',
    email_input_description: 'Мы используем её только для решения проблемы',
    privacy_policy_accept:
      'Отправляя эту форму, вы принимаете нашу политику конфиденциальности. Мы не получим доступа к вашему кошельку, а все данные используем только для решения проблемы.',
    missing_description: 'Нет описания',
    invalid_email: 'Неверный адрес эл. почты',
  },
  change_password: {
    title: 'Смена пароля',
    description: 'Измените свой пароль',
    enter_old_password: 'Введите старый пароль',
  },
  reset_application_confirm: {
    title: 'Сброс приложения',
    message_action: 'Вы собираетесь сбросить данные приложения.',
    message_aftermath: 'После сброса приложение закроется.',
    message_aftermath_desktop: 'После сброса приложение перезапустится.',
    delete_contacts: 'Удалить контакты',
    delete_token_custom_details: 'Удалить свои токены и настройки приложения',
    delete_all: 'Удалить все данные приложения',
    need_backup: '(Для восстановления кошелька нужна резервная фраза)',
    start_reset: 'Начать сброс',
  },
  reset_nonce_confirm: {
    title: 'Сброс nonce',
    message:
      'Счётчик ваших транзакций Ethereum будет заново прочитан из блокчейна. Используйте это, если транзакции не проходят.',
    are_you_sure: 'Вы уверены?',
  },
  tokvane_settings: {
    title: 'Настройки Tokvane',
    items: {
      tokvane: {
        title: 'Tokvane',
        description:
          'Если включить эту настройку, в кошельке появится баннер с текущими ICO при поддержке Zorva, и вы сможете покупать их токены прямо в приложении.',
      },
      ico_push_notifications: {
        title: 'Push-уведомления об ICO',
        description:
          'Если отключить эту настройку, вы не будете получать уведомления об ICO при поддержке Zorva.',
      },
      ico_airdrop: {
        title: 'Разрешить аирдропы',
        description:
          'Включив эту настройку, вы разрешаете Zorva передавать адрес вашего кошелька партнёрам для маркетинговых кампаний. Так вы сможете получать аирдропы партнёров Zorva. Аирдроп — это бесплатная раздача токенов в рекламных целях.',
      },
    },
  },
  preferences: {
    title: 'Ещё',
    app_version: 'Версия приложения',
    copy_instance_id_snackbar: 'ID экземпляра скопирован в буфер обмена',
    sections: {
      security: 'Безопасность',
      preferences: 'Настройки',
      app_maintenance: 'Обслуживание приложения',
      support: 'Поддержка',
      notifications: 'Уведомления',
    },
    reference_currency: {
      title: 'Выберите валюту',
      description: 'Валюта отображения',
    },
    password: {
      title: 'Сменить пароль',
      description: 'Изменить пароль кошелька',
    },
    password_for_none: {
      title: 'Введите пароль',
      message: 'Введите пароль',
    },
    password_for_fingerprint: {
      title: 'Включить отпечаток',
      message: 'Введите пароль',
    },
    password_for_touchid: {
      title: 'Включить Touch ID',
      message: 'Введите пароль',
    },
    password_for_faceid: {
      title: 'Включить Face ID',
      message: 'Введите пароль',
    },
    password_for_remember_password: {
      title: 'Запомнить пароль',
      message: 'Введите пароль, чтобы подтверждать транзакции только отпечатком пальца',
      button: 'Включить',
    },
    fingerprint: {
      title: 'Вход по отпечатку',
      description: 'Разблокируйте кошелёк отпечатком пальца',
    },
    'remember-password': {
      title: 'Запомнить пароль',
    },
    none: {
      title: 'Биометрический вход недоступен',
    },
    touchid: {
      title: 'Вход с Touch ID',
      description: 'Разблокируйте кошелёк с помощью Touch ID',
    },
    faceid: {
      title: 'Вход с Face ID',
      description: 'Разблокируйте кошелёк с помощью Face ID',
    },
    backup: {
      title: 'Резервная фраза',
      description: 'Запишите резервную фразу',
    },
    reset_application: {
      title: 'Сбросить приложение',
      description: 'Удалить данные приложения',
    },
    reset_nonce: {
      title: 'Сбросить nonce',
      description: 'Используйте, если транзакции Ethereum не проходят',
    },
    tokvane_settings: {
      title: 'Настройки Tokvane',
      description: 'Баннеры, уведомления и аирдропы',
    },
    report: {
      title: 'Сообщить о проблеме',
      description: 'Расскажите нам о проблеме',
    },
    force_token_enrollment: {
      title: 'Добавить токен',
      description: 'Добавить токен по адресу',
    },
    hidden_assets: {
      title: 'Скрытые активы',
    },
    kyc_status: {
      title: 'Ваша личность',
      not_verified: 'Не подтверждена',
      missing_steps: 'Завершите последние шаги на Tokvane, чтобы получить уровень 1',
      pending_tier_1: 'Уровень 1 · Идёт проверка адреса',
      pending_eth_address_verification: 'Уровень 1 · Идёт проверка адреса',
      tier1: 'Подтверждена · Уровень 1',
      tier_1_rejected: 'Уровень 1 · Ваша заявка отклонена',
      tier_2_rejected: 'Уровень 2 · Ваша заявка отклонена',
      pending_tier_2: 'Идёт проверка уровня\u00a02',
      tier2: 'Подтверждена · Уровень 2',
      tier3: 'Подтверждена · Уровень 3',
      pending_email_verification: 'Уровень 1 · Подтвердите эл. почту',
      pending_tier_3: 'Идёт проверка уровня\u00a03',
      request_eth_address_verification: 'Уровень 1 · Подтвердите адрес',
      tier_1: 'Подтверждена · Уровень 1',
      rejected_tier_1: 'Уровень 1 · Ваша заявка отклонена',
      rejected_tier_2: 'Уровень 2 · Ваша заявка отклонена',
      rejected_tier_3: 'Уровень 3 · Ваша заявка отклонена',
      tier_2: 'Подтверждена · Уровень 2',
      tier_3: 'Подтверждена · Уровень 3',
    },
    share_usage: {
      title: 'Делиться данными об использовании',
      description: 'Помогите улучшить Zorva анонимными данными',
    },
    language: {
      title: 'Выберите язык',
      description: 'Язык',
    },
    notifications: {
      title: 'Уведомления',
      product: 'Новости продукта и рынка',
      incoming_txs: 'Входящие транзакции Ethereum',
      outgoing_txs: 'Исходящие транзакции Ethereum',
    },
  },
};
