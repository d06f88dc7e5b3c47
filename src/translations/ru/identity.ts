import type { identity as english } from '../en-US/identity';

export const identity: typeof english = {
  kyc_banner: {
    title: 'Подтверждение личности',
    missing_steps: 'Завершите последние шаги проверки',
    verify_email: 'Подтвердите адрес эл. почты',
    verify_eth_address: 'Подтвердите ваш адрес ETH',
    verify_eth_address_pending: 'Мы проверяем ваш адрес ETH',
    tier1_notification: 'Подтвердите личность, чтобы получить уровень 1',
    tier1_in_progress: 'Идёт проверка уровня 1',
    tier1_complete: 'Вы получили уровень 1',
    tier2_in_progress: 'Идёт проверка уровня 2',
    tier_1_rejected: 'Ваша заявка на уровень 1 отклонена',
    tier_2_rejected: 'Ваша заявка на уровень 2 отклонена',
    tier2_complete: 'Вы получили уровень 2',
    tier3_in_progress: 'Идёт проверка уровня 3',
    eth_verification_missing: 'Ваш адрес ETH ещё не подтверждён',
    eth_verification_pending: 'Идёт проверка вашего адреса ETH',
  },
  kyc_required: {
    title: 'Подтвердите личность',
    main: 'Прежде чем участвовать в ICO, подтвердите личность',
    cta: 'Начать проверку',
    secondary_cta: 'Не сейчас',
  },
  kyc_address_verified_modal: {
    title: 'Адрес подтверждён',
    text: 'Ваш адрес ETH теперь привязан к аккаунту Tokvane',
    cta: 'Продолжить',
    secondary_cta: 'Закрыть',
  },
  kyc_tier_two_required: {
    main: 'Требуется проверка уровня 2',
    secondary: 'Пройдите проверку на Tokvane, чтобы инвестировать в это ICO',
    cta: 'Начать проверку',
    secondary_cta: 'Не сейчас',
  },
  kyc_tier_one_missing_eth_confirmation_modal: {
    main: 'Ваш адрес ETH ещё не подтверждён',
    secondary: 'Подтвердите его, чтобы завершить проверку уровня 1',
  },
  kyc_tier_one_missing_email_confirmation_modal: {
    main: 'Мы отправили вам письмо для подтверждения',
    secondary: 'Чтобы активировать аккаунт, перейдите по ссылке из отправленного вам письма',
    cta: 'Проверю почту',
    secondary_cta: 'ОТПРАВИТЬ ПИСЬМО ЕЩЁ РАЗ',
    resend_success: 'Письмо отправлено',
    resend_error: 'Возникла проблема, повторите попытку позже',
  },
  kyc_tier1_modal: {
    button: 'Подтвердить личность',
    sub_button: 'Не сейчас',
  },
  kyc_tier1_approved_modal: {
    main: 'Вы получили уровень 1',
    secondary: 'Перейдите к уровню 2, чтобы пользоваться всеми сервисами',
    button: 'К уровню 2',
    sub_button: 'Не сейчас',
  },
  kyc_tier2_modal: {
    main: 'Проверка уровня 2',
    secondary: 'Подтвердите личность, чтобы повысить лимиты',
    button: 'Начать проверку',
    sub_button: 'Не сейчас',
  },
  kyc_tier3_modal: {
    main: 'Проверка уровня 3',
    secondary: 'Пройдите последний уровень, чтобы снять лимиты',
    button: 'Начать проверку',
    sub_button: 'Не сейчас',
  },
  kyc_address_verification: {
    unlock_sheet: {
      title: 'Подтвердите ваш адрес ETH',
      button_text: 'Подтвердить',
    },
    error: {
      title: 'Произошла ошибка',
      text: 'Сервис подтверждения адреса сейчас недоступен. Повторите попытку позже.',
    },
  },
  kyc_tx_missing_funds_dialog: {
    title: 'Недостаточно средств',
    text: 'Нужны ETH, чтобы оплатить комиссию за транзакцию, которая подтверждает ваш адрес',
  },
};
