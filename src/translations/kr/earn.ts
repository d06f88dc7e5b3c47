import type { earn as english } from '../en-US/earn';

export const earn: typeof english = {
  ico_campaign_agreement: {
    must_read: '참여하기 전에 이 토큰 세일의 약관을 읽어 주세요',
    checkbox_label: '<strong>토큰 세일 약관</strong>을 읽었으며 이에 동의합니다',
  },
  ico_participate: {
    welcome: '<em>{{ campaign_name }}</em> 토큰 세일에 오신 것을 환영합니다',
    you_get: '받는 수량',
    instructions: '이 지갑에서 세일 주소로 ETH를 보내면 {{symbol}} 토큰을 받습니다',
    need_more_information: '더 자세한 정보가 필요하신가요?',
  },
  ico_list: {
    ongoing: '진행 중',
    ended: '종료됨',
    title: '토큰 세일',
    begins_in: '시작까지',
    coming_soon: '출시 예정',
    see_details: '자세히 보기',
    results_page: '결과 보기',
    buy_tokens: '토큰 구매',
  },
  offerings: {
    title: '{{token}} 토큰 받기',
    review: '트랜잭션 검토',
    confirm: '트랜잭션 확인',
    exchange_rate: '교환 비율',
    sale_changed: '판매 조건이 변경되었습니다. 구매 내용을 확인한 후 다시 승인하세요.',
    fees_warning: '이더리움 블록체인 수수료는 ETH 잔액에서 차감됩니다',
    insufficient_funds: {
      title: '잔액 부족',
      message: '{{symbol}} 잔액이 부족합니다. 입금한 후 다시 시도하세요.',
    },
    generic_error: {
      title: '연결 문제',
      text: '트랜잭션을 전송하는 데 문제가 있습니다. 나중에 다시 시도하세요.',
    },
    kyc_check_error: {
      title: '연결 문제',
      text: '세일 정보를 가져오는 데 문제가 있습니다. 나중에 다시 시도하세요.',
    },
    kyc_required: {
      title: '본인 인증 필요',
      text: '토큰 세일에 참여하려면 본인 인증({{requiredTier}}단계)이 필요합니다',
      cta_start: '인증 시작',
      cta_pending: '인증 진행 중',
    },
    success_dialog: {
      title: '트랜잭션 완료',
      text: '토큰이 곧 도착합니다! 블록체인이 업데이트되면 개인 지갑에서 바로 확인할 수 있습니다.',
    },
    app_offline: '토큰 세일에 참여하려면 온라인 상태여야 합니다',
  },
  qir_overview: {
    activate_trading: '거래소에서 거래하려면 트레이딩 지갑을 활성화하세요',
    total_qir: '총 QIR',
    current_balances: '현재 잔액',
    available: '사용 가능',
    staked: '스테이킹 중',
  },
  staking: {
    available_from_to: '<strong>{{from}}</strong>부터 <strong>{{to}}</strong>까지만 참여할 수 있습니다',
    collection_open:
      'QIR을 {{stakingPeriodInMonths}}개월 동안 스테이킹하고 매월 {{earningsPerc}}% 수익을 받으세요',
    collection_closed: '현재 QIR 스테이킹이 마감되었습니다',
    stake_qir: 'QIR 스테이킹',
    success: {
      title: '성공',
      text: '축하합니다. 새로운 QIR 토큰을 스테이킹했습니다!',
    },
    failure: {
      title: '오류가 발생했습니다',
      text: '문제가 발생했습니다',
    },
    withdraw: {
      review: '출금 검토',
      confirm: '출금 확인',
    },
    withdraw_success: {
      title: '성공',
      text: '획득한 QIR을 곧 받게 됩니다',
    },
    withdraw_failure: {
      title: '오류가 발생했습니다',
      text: '문제가 발생했습니다',
    },
    collection_details: '예치한 금액은 {{stakingMonthDuration}}개월 동안 잠깁니다',
    recap: {
      activity: '활동 내역',
      earned: '{{amount}} QIR 획득',
      staked: '{{amount}} QIR 스테이킹',
      withdraw: '출금',
      stake_more_qir: 'QIR 추가 스테이킹',
      days_left: '{{days}}일 남음',
      tokens_left: '남은 토큰: <strong>{{tokens}}</strong>개',
      redeem: '{{amount}} QIR 수령',
      unstake: '{{amount}} QIR 언스테이킹',
    },
  },
  stake_qir: {
    info_unlock: '스테이킹한 금액은 {{days}}일 후인 {{formattedDate}}에 잠금 해제됩니다',
    info_withdraw: '수익은 매월 초에 출금할 수 있습니다',
    monthly: '월간',
    yearly: '연간',
    stake: '스테이킹',
    stake_cta: '스테이킹하고 수익 받기',
    min_amount: '스테이킹할 금액을 입력하세요',
    max_amount: '이제 {{tokens}} QIR만 더 스테이킹할 수 있습니다',
    preview: {
      title: '스테이킹 검토',
      amount: '금액',
      confirm: '스테이킹 확인',
    },
  },
  burn_qir: {
    burn: '소각',
    preview: {
      title: '소각 검토',
      amount: '금액',
      confirm: '소각 확인',
    },
  },
};
