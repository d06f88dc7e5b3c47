/*
 * Korean texts for a transaction's details and for the rows of a transaction list, which index.ts
 * spreads into the Korean translation object.
 */
import type { history as english } from '../en-US/history';

/**
 * The annotation ties the keys to the English object, but it does not check placeholders inside
 * the strings. fiat_purchase_approved needs {{symbol}}, so ETH gives "ETH 구매 완료", while
 * fiat_purchase_refunded needs {{currency}}. received and received_confirmed share one text, as do
 * transferred and transferred_confirmed, so reword them in pairs.
 */
export const history: typeof english = {
  global_history: '거래 내역',
  transaction_details: {
    counterpart: {
      from: '보낸 사람',
      to: '받는 사람',
    },
    invalid_message: '오류 메시지',
    date: '날짜',
    block: '블록',
    hash: '해시',
    amount: '금액',
    fee: '수수료',
    reference_currency: '기준 통화',
    transaction_history: {
      title: '거래 진행 내역',
      confirmed: '확인됨',
      stable: '확정됨',
      lost: '유실됨',
      pending: '대기 중',
    },
    token_address: '토큰 주소',
    transfer: '전송',
  },
  transaction_list_item: {
    status: {
      received: '받음',
      transferred: '전송됨',
      rejected: '전송 거부됨',
      received_confirmed: '받음',
      transferred_failed: '전송 실패',
      transferred_pending: '전송 대기 중',
      transferred_confirmed: '전송됨',
      bought: '구매함',
      fiat_purchase_submitted: '구매 요청됨',
      fiat_purchase_approved: '{{symbol}} 구매 완료',
      fiat_purchase_declined: '구매 거절됨',
      fiat_purchase_refunded: '{{currency}} 환불됨',
      fiat_purchase_detail: '카드 결제',
      fiat_purchase_detail_refunded: '카드로 환불',
    },
    counterpart: {
      from: '보낸 사람',
      to: '받는 사람',
    },
  },
};
