import type { outcomes as english } from '../en-US/outcomes';

export const outcomes: typeof english = {
  success_pages: {
    well_done: 'Отлично!',
    thanks: 'Мы получили ваш запрос!',
    change_password_complete_title: 'Завершите смену пароля',
    change_password_complete_msg:
      'Закройте приложение, чтобы завершить смену пароля, затем снова откройте Zorva.',
    change_password_cta: 'Перезапустить',
    reset_nonce_complete: 'Nonce сброшен',
    restore_complete: 'Все данные восстановлены',
    send_us_a_report_complete:
      '<p>Сотрудник службы поддержки изучит проблему и свяжется с вами как можно скорее</p>',
    verify_backup_complete: 'Резервная фраза сохранена',
    go_to_transaction_list: 'К списку транзакций',
  },
  insufficient_balance: {
    main: 'Вам нужны ETH для транзакции, которая подтверждает адрес (уровень 1)',
    cta: 'Пополнить',
  },
  error_pages: {
    something_went_wrong: 'Что-то пошло не так',
    kyc_fail: 'К сожалению, при подтверждении личности возникла проблема.',
    kyc_fail_try_again: 'Попробуйте ещё раз.',
    transaction_fail: 'К сожалению, не удалось отправить вашу транзакцию в блокчейн.',
    transaction_fail_try_again: 'Попробуйте ещё раз.',
    send_us_a_report_fail: 'К сожалению, не удалось отправить ваше сообщение. Повторите попытку позже.',
    insufficient_eth: 'Недостаточно ETH для оплаты комиссии за транзакцию',
    insufficient_eth_sub: 'Для перевода токенов на базе Ethereum в кошельке нужны ETH',
    generic_error: {
      oops: 'Ой, мы ошиблись!',
      oops_network_error: 'Ой, произошла ошибка сети!',
      sorry: 'К сожалению, что-то пошло не так',
      sorry_try_again: 'К сожалению, что-то пошло не так. Повторите попытку позже.',
      unexpected_error: 'Произошла непредвиденная ошибка',
    },
    unauthorized: {
      title: 'Нет доступа',
      text: 'У вас нет прав на это действие',
    },
    fiatPurchase: {
      quote: {
        title: 'Проблема с подключением',
        text: 'Не удаётся получить обменный курс от Simplex. Повторите попытку позже.',
      },
      payment: {
        title: 'Проблема с подключением',
        text: 'Не удаётся отправить ваш платёж в Simplex. Повторите попытку позже.',
      },
    },
    token_swap: {
      title: 'Проблема с подключением',
      text: 'Не удаётся отправить ваш запрос на обмен. Повторите попытку позже.',
    },
  },
  rooted_device: {
    title: 'Внимание: на устройстве есть root-доступ',
    message: 'Похоже, на вашем устройстве открыт root-доступ. Ваш кошелёк может быть в опасности.',
  },
  persistence_error: {
    title: 'Внимание: ошибка хранения данных',
    message:
      'Похоже, на устройстве возникла ошибка при сохранении данных приложения. Нам пришлось сбросить приложение.',
  },
  insufficient_funds_alert: 'Недостаточно средств',
};
