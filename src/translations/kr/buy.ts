import type { buy as english } from '../en-US/buy';

export const buy: typeof english = {
  fiat_purchase_page: {
    title: '{{symbol}} 구매',
    min_amount: '최소 구매 금액 {{amount}}',
    min_amount_snackbar: '최소 구매 금액은 {{amount}}입니다',
    confirm_order: '구매 확인',
    confirm_order_text: '구매를 진행하려면 비밀번호를 입력하세요',
    updating: '업데이트 중...',
    preparing: '결제를 준비하고 있습니다',
    unopened: {
      title: '결제 페이지를 열 수 없습니다',
      text: '지금 페이지를 열어 구매를 완료하세요. 아직 청구된 금액은 없습니다.',
      cta: '결제 페이지 열기',
    },
  },
  fiat_purchase_details_page: {
    title: '결제 정보',
    payment_id: '결제 ID',
  },
  fiat_purchase_statuses: {
    submitted: '요청됨',
    declined: '거절됨',
    refunded: '환불됨',
    approved: '승인됨',
  },
  wire_transfer: {
    title: '계좌 이체로 {{symbol}} 구매',
    cta: '계좌 정보 공유',
    reference: {
      label: '참조 번호',
      note: '이체할 때 이 참조 번호를 꼭 입력하세요',
    },
    benificiary: {
      label: '예금주',
    },
    iban: {
      label: 'IBAN',
    },
    bic: {
      label: 'BIC',
    },
    bank: {
      label: '은행',
    },
    notes: [
      '참조 번호를 표시된 그대로 입력하세요',
      '이체하기 전에 정보를 다시 확인하세요',
      '은행에서 이체 수수료를 부과할 수 있습니다',
    ],
    share_subject: '계좌 이체 정보',
    copy_snackbar: '클립보드에 복사되었습니다',
    user_blocked: {
      title: '이용 제한 중',
      text: '현재 {{assetName}} 자산을 구매할 수 없습니다. 자세한 내용은 지원팀에 문의하세요.',
    },
  },
  buy_asset: {
    buy_asset_sheet: {
      title: '카드 또는 계좌 이체로 구매',
      fiat_backed: '법정화폐 담보 토큰',
      other_assets: '기타 자산',
    },
    buy_method_sheet: {
      title: '구매 방법 선택',
      wire: '계좌 이체로 구매',
      card: '신용카드로 구매',
      suggested: '더 저렴함',
    },
    kyc_required: {
      title: '본인 인증 필요',
      text: '계좌 이체로 암호화폐를 구매하려면 본인 인증({{tier}}단계)이 필요합니다',
      cta_start: '인증 시작',
      cta_pending: '인증 진행 중',
    },
    tos_page: {
      title: '서비스 약관',
      cta: '동의하고 계속',
    },
    unavailable: '구매할 수 없습니다',
  },
};
