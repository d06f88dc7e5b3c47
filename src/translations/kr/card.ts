import type { card as english } from '../en-US/card';

export const card: typeof english = {
  preorder_card_burn: {
    title: '소각 진행 중',
    text: '트랜잭션이 확인되기를 기다리고 있습니다. 몇 분 정도 걸릴 수 있습니다.',
    success: {
      title: '성공',
      text: '축하합니다. QIR 토큰을 소각했습니다!',
    },
    failure: {
      title: '오류가 발생했습니다',
      text: '문제가 발생했습니다. 다시 시도하세요',
    },
  },
  preorder_card_stake: {
    title: '스테이킹 진행 중',
    text: '트랜잭션이 확인되기를 기다리고 있습니다. 몇 분 정도 걸릴 수 있습니다.',
    success: {
      title: '성공',
      text: '축하합니다. 새로운 QIR 토큰을 스테이킹했습니다!',
    },
    failure: {
      title: '오류가 발생했습니다',
      text: '문제가 발생했습니다. 다시 시도하세요',
    },
  },
  card: {
    title: 'Zorva 카드 사전 주문',
    cards: {
      basic: {
        name: 'Basic',
        cta: 'Basic 사전 주문',
        reserved: 'Basic 카드 예약됨',
      },
      vip: {
        name: 'VIP',
        cta: 'VIP 사전 주문',
        reserved: 'VIP 카드 예약됨',
      },
      black: {
        name: 'Black',
        cta: 'Black 사전 주문',
        reserved: 'Black 카드 예약됨',
      },
    },
    activation: {
      stake: '{{ formattedDate }}까지 스테이킹 필요',
      stake_action: '보유한 QIR 스테이킹',
      burn: '소각 필요',
      burn_action: '보유한 QIR 소각',
    },
    swap_qir: {
      cta: '암호화폐를 QIR로 스왑',
    },
    not_enough_tokens: 'QIR 토큰이 부족합니다',
  },
  'manage-card': {
    'section-title': '직불 카드',
    'preordered-section-title': '직불 카드',
    text: 'ZORVA CARD',
    'preordered-text': 'ZORVA CARD',
    subtitle: 'Zorva Defi Payment Gateway',
    'preordered-subtitle': 'Zorva Defi Payment Gateway',
    info: '카드를 사전 주문하세요',
    'preordered-info': '사전 주문 상태를 확인하세요',
  },
};
