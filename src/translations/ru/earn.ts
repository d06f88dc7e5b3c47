import type { earn as english } from '../en-US/earn';

export const earn: typeof english = {
  ico_campaign_agreement: {
    must_read: 'Прочитайте условия этой продажи токенов, прежде чем участвовать',
    checkbox_label: 'Я принимаю <strong>условия продажи токенов</strong>',
  },
  ico_participate: {
    welcome: 'Добро пожаловать на продажу токенов <em>{{ campaign_name }}</em>',
    you_get: 'Вы получите',
    instructions: 'Отправьте ETH из этого кошелька на адрес продажи, чтобы получить {{symbol}}',
    need_more_information: 'Нужна дополнительная информация?',
  },
  ico_list: {
    ongoing: 'Идут сейчас',
    ended: 'Завершены',
    title: 'Продажи токенов',
    begins_in: 'До начала',
    coming_soon: 'Скоро',
    see_details: 'Подробнее',
    results_page: 'Результаты',
    buy_tokens: 'Купить токены',
  },
  offerings: {
    title: 'Получить токены {{token}}',
    review: 'Проверить транзакцию',
    confirm: 'Подтвердить',
    exchange_rate: 'Курс обмена',
    sale_changed: 'Условия продажи изменились. Проверьте покупку, прежде чем подтвердить её.',
    fees_warning: 'Комиссии блокчейна Ethereum будут списаны с вашего баланса ETH',
    insufficient_funds: {
      title: 'Недостаточно средств',
      message: 'Недостаточно {{symbol}}. Пополните баланс и повторите попытку.',
    },
    generic_error: {
      title: 'Проблема с подключением',
      text: 'Не удаётся отправить вашу транзакцию. Повторите попытку позже.',
    },
    kyc_check_error: {
      title: 'Проблема с подключением',
      text: 'Не удаётся получить сведения о продаже. Повторите попытку позже.',
    },
    kyc_required: {
      title: 'Требуется подтверждение личности',
      text: 'Чтобы участвовать в продаже токенов, подтвердите личность (уровень {{requiredTier}})',
      cta_start: 'Начать проверку',
      cta_pending: 'Идёт проверка',
    },
    success_dialog: {
      title: 'Транзакция выполнена',
      text: 'Ваши токены уже в пути! Вы увидите их в личном кошельке, как только обновится блокчейн.',
    },
    app_offline: 'Чтобы участвовать в продажах токенов, подключитесь к интернету',
  },
  qir_overview: {
    activate_trading: 'Активируйте торговый кошелёк, чтобы торговать на бирже',
    total_qir: 'Всего QIR',
    current_balances: 'Текущие балансы',
    available: 'Доступно',
    staked: 'В стейкинге',
  },
  staking: {
    available_from_to: 'Доступно только с <strong>{{from}}</strong> по <strong>{{to}}</strong>',
    collection_open:
      'Отправьте QIR в стейкинг на {{stakingPeriodInMonths}} мес. и получайте {{earningsPerc}}% в месяц',
    collection_closed: 'Стейкинг QIR сейчас закрыт',
    stake_qir: 'Стейкинг QIR',
    success: {
      title: 'Успешно',
      text: 'Поздравляем, вы отправили в стейкинг новые токены QIR!',
    },
    failure: {
      title: 'Произошла ошибка',
      text: 'Что-то пошло не так',
    },
    withdraw: {
      review: 'Проверьте вывод',
      confirm: 'Подтвердить вывод',
    },
    withdraw_success: {
      title: 'Успешно',
      text: 'Вы скоро получите заработанные QIR',
    },
    withdraw_failure: {
      title: 'Произошла ошибка',
      text: 'Что-то пошло не так',
    },
    collection_details: 'Внесённая сумма остаётся заблокированной на {{stakingMonthDuration}} мес.',
    recap: {
      activity: 'Операции',
      earned: 'Заработано {{amount}} QIR',
      staked: 'В стейкинге {{amount}} QIR',
      withdraw: 'Вывести',
      stake_more_qir: 'Добавить QIR',
      days_left: 'Осталось дней: {{days}}',
      tokens_left: 'Осталось всего токенов: <strong>{{tokens}}</strong>',
      redeem: 'Получить {{amount}} QIR',
      unstake: 'Вывести {{amount}} QIR из стейкинга',
    },
  },
  stake_qir: {
    info_unlock: 'Сумма в стейкинге разблокируется через {{days}} дн., {{formattedDate}}',
    info_withdraw: 'Доход можно будет вывести в начале каждого месяца',
    monthly: 'В месяц',
    yearly: 'В год',
    stake: 'Стейкинг',
    stake_cta: 'Начать зарабатывать',
    min_amount: 'Введите сумму для стейкинга',
    max_amount: 'В стейкинг можно отправить ещё только {{tokens}} QIR',
    preview: {
      title: 'Проверьте стейкинг',
      amount: 'Сумма',
      confirm: 'Подтвердить стейкинг',
    },
  },
  burn_qir: {
    burn: 'Сжигание',
    preview: {
      title: 'Проверьте сжигание',
      amount: 'Сумма',
      confirm: 'Подтвердить сжигание',
    },
  },
};
