/*
 * Korean texts for the token swap page, covering amount entry, review, refusals and the result.
 */
import type { swap as english } from '../en-US/swap';

/**
 * {{tier}} takes a bare number, since 단계 is already in the text: 2 gives "본인 인증(2단계)이 필요합니다",
 * while "2단계" would double the word. rate_fallen tells the user to check the swap and approve it
 * again, so it fits only where a new approval is asked for.
 */
export const swap: typeof english = {
  defi_exchange: {
    title: 'DeFi 거래소',
  },
  token_swap_page: {
    title: '아토믹 스왑',
    balance: '잔액: {{balance}}',
    review: '스왑 검토',
    confirm: '스왑 확인',
    sheet_title: '자산 선택',
    exchange_rate: '교환 비율',
    no_funds: '잔액 없음',
    min_amount: '스왑할 금액을 입력하세요',
    not_enough_funds: '{{symbol}} 잔액이 부족합니다',
    not_offered: '현재 이 스왑은 제공되지 않습니다',
    rate_fallen: '교환 비율이 낮아졌습니다. 스왑 내용을 확인한 후 다시 승인하세요.',
    fees_warning: '수수료는 ETH 잔액에서 차감됩니다',
    success_dialog: {
      title: '스왑 완료',
      text: '토큰이 곧 도착합니다! 블록체인이 업데이트되면 개인 지갑에서 바로 확인할 수 있습니다.',
    },
    kyc_required: {
      title: '본인 인증 필요',
      text: '토큰을 스왑하려면 본인 인증({{tier}}단계)이 필요합니다',
      cta_start: '인증 시작',
      cta_pending: '인증 진행 중',
    },
    user_blocked: {
      title: '이용 제한 중',
      text: '현재 {{symbol}} 페어를 스왑할 수 없습니다. 자세한 내용은 지원팀에 문의하세요.',
    },
  },
};
