/*
 * Korean texts for sending funds: entering the recipient and amount, fee settings, review,
 * completion and the errors in between. Some keys mix letter case, such as confirmCta and
 * confirm_with_Fingerprint_cta, and must be used exactly so.
 */
import type { send as english } from '../en-US/send';

/**
 * ico_user_unverified holds two sets of wording. The plain keys speak of an approval, while those
 * ending in _alt ask for tier 1 identity verification, so text, secondary text and buttons should
 * be taken from the same set; mixing them would pair "승인 받기" with a message about verification. In
 * the insufficient_funds message the particle follows 잔액 and not {{symbol}}, so ETH or any other
 * symbol reads correctly without a change of particle.
 */
export const send: typeof english = {
  send: {
    title: '전송',
    available: '{{symbol}} 사용 가능',
    from_personal_wallet: '개인 지갑에서',
    select_recipient: '받는 사람 선택',
    modals: {
      invalid_transaction: {
        title: '유효하지 않은 트랜잭션',
        message: '트랜잭션 정보를 확인하거나 받는 주소의 소유자에게 문의하세요.',
      },
      gas_exceeded: {
        title: '가스 한도가 너무 낮습니다',
        message_part_one: '이 트랜잭션에 비해 가스 한도가 너무 낮습니다. 값을 높여 주세요.',
      },
      connection_error: {
        title: '네트워크 오류',
        message_part_one: '죄송합니다. 네트워크에 문제가 있습니다. 나중에 다시 시도하세요.',
      },
      address: {
        contacts: '연락처에서 선택',
      },
      insufficient_funds: {
        title: '잔액 부족',
        message: '트랜잭션 수수료를 낼 {{symbol}} 잔액이 부족합니다. 입금한 후 다시 시도하세요.',
        action: '입금하기',
        skip: '나중에',
      },
    },
  },
  send_details: {
    priority: '우선순위',
    priority_field: '가스 가격',
    gas_limit: '가스 한도',
    unit: '유닛',
    auto: '자동',
    low: '낮음',
    normal: '보통',
    high: '높음',
    advanced: '고급',
    advanced_settings: '고급 설정',
    data_hex_label: '데이터',
    data_hex_placeholder: '16진수',
  },
  confirm_transaction: {
    title: '트랜잭션 검토',
    cta: '트랜잭션 확인',
    token: '토큰',
    amount: '금액',
    recipient: '받는 사람',
    estimated_fee_consumption: '예상 수수료',
  },
  transaction_review: {
    title: '트랜잭션 검토',
    recipient: '받는 사람',
    amount: '금액',
    fee: '수수료',
    reference_currency: '기준 통화',
    confirmCta: '비밀번호로 확인',
    confirm_with_Fingerprint_cta: '지문으로 확인',
    modal_title: '트랜잭션 확인',
  },
  transaction_complete: {
    title: '전송 완료',
    message: '트랜잭션이 네트워크로 전송되었습니다. 곧 블록체인에 기록됩니다.',
  },
  ico_user_verified: {
    text: '데이터 필드 필요',
    secondary_text: '이 주소로 보내려면 데이터 필드에 유효한 1단계 인증 정보를 입력해야 합니다',
    cta: '자동으로 입력',
    secondary_cta: '입력하지 않기',
  },
  ico_user_unverified: {
    text: '승인',
    text_alt: '승인 필요',
    secondary_text: '이 주소로 보내려면 승인이 필요합니다',
    secondary_text_alt: '이 주소로 보내려면 본인 인증(1단계)이 필요합니다',
    cta: '승인 받기',
    cta_alt: '진행',
    secondary_cta: '건너뛰기',
    secondary_cta_alt: '지금은 건너뛰기',
  },
  edit_address: {
    title: '주소 수정',
    recipient_address: '받는 사람 주소',
    error: '유효하지 않은 주소',
  },
  invalid_address_error: {
    title: '유효하지 않은 주소',
    message: '유효한 주소가 아닙니다. 확인 후 다시 시도하세요',
    edit_address: '주소 수정',
  },
};
