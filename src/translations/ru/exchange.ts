import type { exchange as english } from '../en-US/exchange';

export const exchange: typeof english = {
  exchange: {
    title: 'Биржа',
    trading_smart_contract: 'Смарт-контракт для торговли',
    add: 'Пополнить',
    shared: {
      order: 'Ордер',
      buy: 'Купить',
      sell: 'Продать',
      price: 'Цена',
      take: 'Взять',
      give: 'Отдаёте',
      give_at_most: 'Отдаёте (не более)',
      max_fee: 'Макс. комиссия',
      available: 'Доступно',
      in_order: 'В ордерах',
      buy_sell: 'Купить/Продать',
      last_price: 'Последняя цена',
      min_price: 'Мин. цена',
      max_price: 'Макс. цена',
      get: 'Получаете',
      get_at_least: 'Получаете (не менее)',
      presale_pair_badge: 'Предпродажа',
      active_since: 'Активен с',
      creation_date: 'Дата создания',
      change: 'Изменение',
      pair: 'Пара',
      volume: 'Объём',
    },
    coming_soon: {
      title: 'Скоро',
      description: 'Мы работаем над этим: биржа скоро откроется',
    },
    buy: {
      title: 'Купить {{baseSymbol}} за {{quoteSymbol}}',
    },
    sell: {
      title: 'Продать {{baseSymbol}} за {{quoteSymbol}}',
    },
    activate_trading: {
      missing_funds: 'Недостаточно ETH для активации торгового кошелька',
      missing_funds_description: 'Хотя сумма транзакции равна 0, за неё взимается комиссия Ethereum',
      missing_funds_cta: 'Пополнить',
      missing_funds_secondary_cta: 'Не сейчас',
      description_line_1: 'Чтобы включить торговлю, <strong>нужно отправить транзакцию Ethereum</strong>.',
      description_line_2:
        'Сервис станет доступен, как только <strong>транзакция будет подтверждена</strong>.',
      exchange_not_available_title: 'Активация временно недоступна',
      exchange_not_available_message:
        'Не удаётся создать транзакцию для активации вашего торгового кошелька. Повторите попытку позже.',
    },
    trading_wallet_banner: {
      content: 'Чтобы разместить ордер, создайте торговый кошелёк',
      button: 'Продолжить',
    },
    orders: {
      filled: 'Исполнен',
      partially_filled: 'Частично исполнен',
      cancel_confirmation_message: 'Отменить этот ордер?',
      review_order: 'Проверить ордер',
      review_order_text: 'Введите пароль, чтобы подтвердить ордер',
      confirm_order: 'Подтвердить ордер',
      completed: 'Завершённые',
      active: 'Активные',
      lowest_ask: 'Лучшая продажа',
      highest_bid: 'Лучшая покупка',
      your_balance: 'Ваш баланс',
      details: 'Подробности',
      fill_up: '{{filled}} из {{total}} {{symbol}}',
    },
    trading_wallet: {
      top_up: 'Пополнить',
      title: 'Торговый кошелёк',
      transfer: 'Перевести',
      your_trading_wallet: 'Ваш торговый кошелёк',
      your_personal_wallet: 'Ваш личный кошелёк',
      deposit_funds: 'Внести в торговый кошелёк',
      withdraw_funds: 'Вывести в личный кошелёк',
      total: 'Итого',
      add_funds: 'Пополнить',
      withdraw: 'Вывести',
      eth: {
        title: 'ETH',
      },
      qir: {
        title: 'QIR',
      },
      activate: {
        title: 'Начните торговать',
        body: 'Создайте торговый кошелёк с помощью транзакции на 0 ETH',
        button: {
          inactive: 'Создать',
          pending: 'В процессе',
        },
      },
      get_qir: 'Получить QIR',
      snackbars: {
        missing_funds_for_deposit: 'В личном кошельке нет {{symbol}}',
        missing_funds_for_withdraw: 'В торговом кошельке нет {{symbol}}',
      },
      deposit_funds_eth_warning:
        'Оставьте в личном кошельке не менее {{value}} ETH, чтобы оплачивать комиссии за следующие выводы и пополнения',
      required: {
        title: 'Нужен торговый кошелёк',
        text: 'Чтобы внести средства, нужен торговый кошелёк',
      },
    },
    disabled: {
      title: 'Мы немного настраиваем биржу',
      body: 'Приносим извинения за неудобства, идут технические работы.',
    },
    unreachable: {
      title: 'Биржа недоступна',
      body: 'Не удаётся подключиться к бирже. Проверьте подключение к интернету и повторите попытку.',
    },
    add_funds: {
      title: 'Добавить {{symbol}}',
    },
    withdraw_funds: {
      title: 'Вывести {{symbol}}',
    },
    activation_pending: {
      text: 'Ожидаем подтверждения транзакции',
    },
    insufficient_fund: {
      title: 'Недостаточно средств',
      text: 'Недостаточно ETH для оплаты комиссии за транзакцию. Пополните баланс и повторите попытку.',
      action: 'Пополнить',
      secondary_cta: 'Не сейчас',
    },
    new_order_complete: {
      title: 'Успешно',
      message: 'Ордер создан',
    },
    confirm_order: {
      buy: {
        title: 'Подтвердите покупку',
      },
      sell: {
        title: 'Подтвердите продажу',
      },
    },
    new_order_error: {
      minimum_order_not_reach: {
        message: 'Слишком маленький ордер',
        submessage: 'Увеличьте сумму и повторите попытку',
      },
    },
    kyc_required: {
      line1: 'Подтвердите личность, чтобы торговать',
      line2: 'Биржа доступна только пользователям, подтвердившим личность',
      line3: 'Процедура займёт несколько минут',
      action: 'Начать проверку',
      title: 'Требуется подтверждение личности',
      text: 'Чтобы {{action}} {{symbol}}, подтвердите личность (уровень {{tier}})',
      cta_start: 'Начать проверку',
      cta_pending: 'Идёт проверка',
      buy_text: 'Чтобы купить {{symbol}}, подтвердите личность (уровень {{tier}})',
      sell_text: 'Чтобы продать {{symbol}}, подтвердите личность (уровень {{tier}})',
    },
    kyc_pending: {
      line1: 'Мы проверяем вашу личность',
      line2: 'Вы сможете торговать, как только проверка завершится',
      action: 'Назад',
    },
    cancel_order: {
      action_text: 'Введите пароль, чтобы отменить ордер',
      title: 'Отмена ордера',
      button_text: 'Отменить ордер',
      error_message: 'Не удалось отменить ордер. Повторите попытку позже.',
      error_title: 'Ошибка',
      snackbar_text: 'Ордер отменён',
      unfillable_banner_text: 'В этом ордере осталось слишком мало токенов, поэтому он не исполнен полностью',
    },
    orderbook: {
      orderbook: 'Стакан',
      your_orders: 'Мои ордера {{orders}}',
      price: 'Цена ({{quote}})',
      volume: 'Объём ({{base}})',
      total: 'Итого ({{base}})',
      empty_orders: {
        line1: 'Нет активных ордеров',
        line2: 'Создайте ордер на покупку или продажу с помощью кнопок ниже',
      },
      presale_text: 'Ордера на продажу пока недоступны',
    },
    quick_qir_purchase: {
      title: 'Получить токены QIR',
      fee_info_banner: 'Комиссия за ордера взимается в токенах QIR',
      page_banner: 'Мгновенно получите фиксированное количество токенов QIR для оплаты комиссий биржи',
      banner: 'Для оплаты комиссий биржи нужны токены QIR',
      summary: {
        title: 'Получить токены QIR',
        message: 'Введите пароль, чтобы продолжить покупку',
      },
      success_dialog: {
        title: 'Покупка совершена',
        text: 'Ваши токены Zorva уже в пути! Вы увидите их в торговом кошельке, как только обновится блокчейн.',
      },
    },
    trading_wallet_exchange_update: {
      dialog_title: 'Требуется обновление',
      dialog_message:
        'Мы улучшили смарт-контракт гибридной биржи, чтобы торговать было удобнее. Для обновления торгового кошелька нужна транзакция на 0 ETH. Открытые ордера приостановлены и возобновятся после обновления',
      dialog_primary_button: 'Перейти к транзакции',
      dialog_pending_transaction: 'Транзакция в обработке',
      dialog_safe_button: 'Не сейчас',
      recipient: 'Обновление биржи',
      snackbar_success: 'Торговый кошелёк обновлён для новой биржи',
      dialog_fail_title: 'Что-то пошло не так',
      dialog_fail_message: 'Не удалось обновить ваш торговый кошелёк. Повторите попытку позже.',
      banner_text: 'Гибридная биржа · Требуется обновление смарт-контракта',
    },
    trading_wallet_logic_update: {
      banner_text: 'Торговый кошелёк · Требуется обновление смарт-контракта',
      recipient: 'Обновление торгового кошелька',
      dialog_title: 'Требуется обновление',
      dialog_message:
        'Мы исправили ошибки и доработали смарт-контракт торгового кошелька. Для обновления нужна транзакция на 0 ETH',
      dialog_primary_button: 'Перейти к транзакции',
      snackbar_success: 'Ваш торговый кошелёк обновлён',
      dialog_fail_title: 'Что-то пошло не так',
      dialog_fail_message: 'При обновлении торгового кошелька что-то пошло не так. Попробуйте ещё раз.',
    },
    pairs_list: {
      all: 'Все',
      any: 'Все',
      clear_filters: 'Сбросить фильтры',
      favourites: 'Избранное',
      search_tokens: 'Поиск токенов',
      filter: 'Фильтр',
      volume_24h: 'Объём',
      change_24h: 'Изм. 24ч',
      pair_upcoming: 'Скоро появится пара {{- pair}}',
    },
    trades: {
      price: 'Цена ({{symbol}})',
      trades: 'Сделки',
      time: 'Время',
      trade_size: 'Кол-во ({{symbol}})',
      empty_list_message: 'Сделок пока нет',
    },
    selection: {
      title: 'Выберите биржу',
      security: {
        title: 'Биржа ценных бумаг',
        description: 'Распределённая одноранговая платформа для торговли токенизированными ценными бумагами',
      },
      hybrid: {
        title: 'Гибридная биржа',
        description:
          'Легко торгуйте utility-токенами: безопасность децентрализованных бирж и удобство централизованных',
      },
      defi: {
        title: 'DeFi-биржа',
        description: 'Торгуйте активами децентрализованных финансов и следите за ними',
        interest: 'Ставка APR',
      },
      coming_soon: 'Скоро',
      coming_soon_snackbar: '{{exchange_type}}: скоро откроется',
    },
    order_details: {
      buy_order: 'Ордер на покупку',
      sell_order: 'Ордер на продажу',
    },
    new_order: {
      no_funds: 'В торговом кошельке нет {{symbol}}',
      no_answer:
        'Биржа не ответила. Ваш ордер всё же мог быть размещён: прежде чем создавать его снова, посмотрите раздел «{{tab}}».',
    },
    impostor: {
      title: 'Это не тот {{symbol}}, который вы знаете',
      text: 'Этот токен называет себя {{symbol}}, но он не проверен. Размещать здесь ордера нельзя. Уже размещённые ордера можно отменить.',
    },
    user_blocked: {
      title: 'Действует блокировка',
      text: 'Сейчас вам недоступна торговля парой {{symbol}}. За подробностями обратитесь в службу поддержки.',
    },
  },
  'assets-tabbar': {
    personal: 'Личный',
    trading: 'Торговый',
  },
  exchange_tabbar: {
    exchange: 'Биржа',
    markets: 'Рынки',
    trading: 'Торговый кошелёк',
  },
};
