import type { exchange as english } from '../en-US/exchange';

export const exchange: typeof english = {
  exchange: {
    title: '거래소',
    trading_smart_contract: '트레이딩 스마트 계약',
    add: '입금',
    shared: {
      order: '주문',
      buy: '매수',
      sell: '매도',
      price: '가격',
      take: '받기',
      give: '지불',
      give_at_most: '지불 (최대)',
      max_fee: '최대 수수료',
      available: '사용 가능',
      in_order: '주문 중',
      buy_sell: '매수/매도',
      last_price: '현재가',
      min_price: '최저 가격',
      max_price: '최고 가격',
      get: '수령',
      get_at_least: '수령 (최소)',
      presale_pair_badge: '사전 판매',
      active_since: '주문 시작일',
      creation_date: '생성일',
      change: '변동',
      pair: '페어',
      volume: '거래량',
    },
    coming_soon: {
      title: '출시 예정',
      description: '준비 중입니다. 거래소가 곧 열립니다',
    },
    buy: {
      title: '{{quoteSymbol}}(으)로 {{baseSymbol}} 매수',
    },
    sell: {
      title: '{{baseSymbol}} 매도 후 {{quoteSymbol}} 수령',
    },
    activate_trading: {
      missing_funds: '트레이딩 지갑을 활성화할 ETH가 부족합니다',
      missing_funds_description: '트랜잭션 금액은 0이지만 이더리움 트랜잭션 수수료가 부과됩니다',
      missing_funds_cta: '입금',
      missing_funds_secondary_cta: '나중에',
      description_line_1: '트레이딩 기능을 사용하려면 <strong>이더리움 트랜잭션이 필요합니다</strong>.',
      description_line_2: '<strong>트랜잭션이 확인되면</strong> 바로 서비스를 이용할 수 있습니다.',
      exchange_not_available_title: '일시적으로 활성화할 수 없습니다',
      exchange_not_available_message:
        '트레이딩 지갑을 활성화하는 트랜잭션을 만들 수 없습니다. 나중에 다시 시도하세요.',
    },
    trading_wallet_banner: {
      content: '주문하려면 트레이딩 지갑을 만들어야 합니다',
      button: '진행',
    },
    orders: {
      filled: '체결됨',
      partially_filled: '부분 체결',
      cancel_confirmation_message: '이 주문을 취소하시겠습니까?',
      review_order: '주문 검토',
      review_order_text: '주문을 진행하려면 비밀번호를 입력하세요',
      confirm_order: '주문 확인',
      completed: '완료됨',
      active: '진행 중',
      lowest_ask: '최저 매도가',
      highest_bid: '최고 매수가',
      your_balance: '내 잔액',
      details: '상세 정보',
      fill_up: '{{total}} {{symbol}} 중 {{filled}}',
    },
    trading_wallet: {
      top_up: '충전',
      title: '트레이딩 지갑',
      transfer: '전송',
      your_trading_wallet: '내 트레이딩 지갑',
      your_personal_wallet: '내 개인 지갑',
      deposit_funds: '트레이딩 지갑으로 입금',
      withdraw_funds: '개인 지갑으로 출금',
      total: '합계',
      add_funds: '입금하기',
      withdraw: '출금',
      eth: {
        title: 'ETH',
      },
      qir: {
        title: 'QIR',
      },
      activate: {
        title: '시작하기',
        body: '0 ETH 트랜잭션으로 트레이딩 지갑을 만드세요',
        button: {
          inactive: '만들기',
          pending: '진행 중',
        },
      },
      get_qir: 'QIR 받기',
      snackbars: {
        missing_funds_for_deposit: '개인 지갑에 {{symbol}} 잔액이 없습니다',
        missing_funds_for_withdraw: '트레이딩 지갑에 {{symbol}} 잔액이 없습니다',
      },
      deposit_funds_eth_warning:
        '이후 출금이나 입금 수수료를 낼 수 있도록 개인 지갑에 최소 {{value}} ETH를 남겨 두세요',
      required: {
        title: '트레이딩 지갑 필요',
        text: '입금하려면 먼저 트레이딩 지갑이 있어야 합니다',
      },
    },
    disabled: {
      title: '거래소를 점검하고 있습니다',
      body: '불편을 드려 죄송합니다. 현재 점검 중입니다.',
    },
    unreachable: {
      title: '거래소에 연결할 수 없습니다',
      body: '거래소에 연결하는 데 문제가 있습니다. 인터넷 연결을 확인한 후 다시 시도하세요.',
    },
    add_funds: {
      title: '{{symbol}} 입금',
    },
    withdraw_funds: {
      title: '{{symbol}} 출금',
    },
    activation_pending: {
      text: '트랜잭션이 확인되기를 기다리고 있습니다',
    },
    insufficient_fund: {
      title: '잔액 부족',
      text: '트랜잭션 수수료를 낼 ETH가 부족합니다. 입금한 후 다시 시도하세요.',
      action: '입금하기',
      secondary_cta: '나중에',
    },
    new_order_complete: {
      title: '성공',
      message: '주문이 생성되었습니다',
    },
    confirm_order: {
      buy: {
        title: '매수 주문 확인',
      },
      sell: {
        title: '매도 주문 확인',
      },
    },
    new_order_error: {
      minimum_order_not_reach: {
        message: '주문 금액이 너무 적습니다',
        submessage: '금액을 늘린 후 다시 시도하세요',
      },
    },
    kyc_required: {
      line1: '거래하려면 본인 인증을 하세요',
      line2: '거래소는 인증된 사용자만 이용할 수 있습니다',
      line3: '인증은 몇 분이면 끝납니다',
      action: '인증 시작',
      title: '본인 인증 필요',
      text: '{{symbol}} {{action}}: 본인 인증({{tier}}단계)이 필요합니다',
      cta_start: '인증 시작',
      cta_pending: '인증 진행 중',
      buy_text: '{{symbol}} 매수에는 본인 인증({{tier}}단계)이 필요합니다',
      sell_text: '{{symbol}} 매도에는 본인 인증({{tier}}단계)이 필요합니다',
    },
    kyc_pending: {
      line1: '본인 인증을 확인하고 있습니다',
      line2: '인증이 완료되면 바로 거래할 수 있습니다',
      action: '돌아가기',
    },
    cancel_order: {
      action_text: '주문을 취소하려면 비밀번호를 입력하세요',
      title: '주문 취소',
      button_text: '주문 취소',
      error_message: '주문을 취소할 수 없습니다. 나중에 다시 시도하세요.',
      error_title: '오류',
      snackbar_text: '주문이 취소되었습니다',
      unfillable_banner_text: '이 주문은 남은 토큰 수량이 너무 적어 전부 체결되지 못했습니다',
    },
    orderbook: {
      orderbook: '호가창',
      your_orders: '내 주문 {{orders}}',
      price: '가격 ({{quote}})',
      volume: '수량 ({{base}})',
      total: '합계 ({{base}})',
      empty_orders: {
        line1: '진행 중인 주문이 없습니다',
        line2: '아래 버튼으로 매수 또는 매도 주문을 만들어 보세요',
      },
      presale_text: '아직 매도 주문을 할 수 없습니다',
    },
    quick_qir_purchase: {
      title: 'QIR 토큰 받기',
      fee_info_banner: '주문 수수료는 QIR 토큰으로 부과됩니다',
      page_banner: '거래소 수수료를 낼 수 있도록 정해진 수량의 QIR 토큰을 즉시 받으세요',
      banner: '거래소 수수료를 내려면 QIR 토큰이 필요합니다',
      summary: {
        title: 'QIR 토큰 받기',
        message: '구매를 진행하려면 비밀번호를 입력하세요',
      },
      success_dialog: {
        title: '구매 완료',
        text: 'Zorva 토큰이 곧 도착합니다! 블록체인이 업데이트되면 트레이딩 지갑에서 바로 확인할 수 있습니다.',
      },
    },
    trading_wallet_exchange_update: {
      dialog_title: '업데이트 필요',
      dialog_message:
        '더 나은 거래 환경을 위해 하이브리드 거래소의 스마트 계약을 개선했습니다. 트레이딩 지갑을 업데이트하려면 0 ETH 트랜잭션이 필요합니다. 미체결 주문은 일시 중지되며 업데이트하면 다시 진행됩니다',
      dialog_primary_button: '트랜잭션 진행',
      dialog_pending_transaction: '트랜잭션 처리 중',
      dialog_safe_button: '나중에',
      recipient: '거래소 업데이트',
      snackbar_success: '트레이딩 지갑이 새 거래소에 맞게 업데이트되었습니다',
      dialog_fail_title: '문제가 발생했습니다',
      dialog_fail_message: '트레이딩 지갑을 업데이트하지 못했습니다. 나중에 다시 시도하세요.',
      banner_text: '하이브리드 거래소 · 스마트 계약 업데이트가 필요합니다',
    },
    trading_wallet_logic_update: {
      banner_text: '트레이딩 지갑 · 스마트 계약 업데이트가 필요합니다',
      recipient: '트레이딩 지갑 업데이트',
      dialog_title: '업데이트 필요',
      dialog_message:
        '오류를 수정하고 트레이딩 지갑의 스마트 계약을 개선했습니다. 트레이딩 지갑을 업데이트하려면 0 ETH 트랜잭션이 필요합니다',
      dialog_primary_button: '트랜잭션 진행',
      snackbar_success: '트레이딩 지갑이 업데이트되었습니다',
      dialog_fail_title: '문제가 발생했습니다',
      dialog_fail_message: '트레이딩 지갑 업데이트 중 문제가 발생했습니다. 다시 시도하세요.',
    },
    pairs_list: {
      all: '전체',
      any: '전체',
      clear_filters: '필터 지우기',
      favourites: '즐겨찾기',
      search_tokens: '토큰 검색',
      filter: '필터',
      volume_24h: '거래량',
      change_24h: '24시간',
      pair_upcoming: '{{- pair}} 페어가 곧 추가됩니다',
    },
    trades: {
      price: '가격 ({{symbol}})',
      trades: '체결',
      time: '시간',
      trade_size: '수량 ({{symbol}})',
      empty_list_message: '표시할 체결 내역이 없습니다',
    },
    selection: {
      title: '거래소 선택',
      security: {
        title: '증권형 토큰 거래소',
        description: '증권형 토큰을 거래하는 P2P 분산 플랫폼',
      },
      hybrid: {
        title: '하이브리드 거래소',
        description:
          '유틸리티 토큰을 쉽게 거래하세요. 탈중앙화 거래소의 안전성과 중앙화 거래소의 편리함을 모두 누릴 수 있습니다',
      },
      defi: {
        title: 'DeFi 거래소',
        description: '모든 탈중앙화 금융 자산을 거래하고 한눈에 확인하세요',
        interest: '이자율 APR',
      },
      coming_soon: '출시 예정',
      coming_soon_snackbar: '{{exchange_type}}: 곧 열립니다',
    },
    order_details: {
      buy_order: '매수 주문',
      sell_order: '매도 주문',
    },
    new_order: {
      no_funds: '트레이딩 지갑에 {{symbol}} 잔액이 없습니다',
      no_answer:
        '거래소가 응답하지 않았습니다. 주문이 이미 접수되었을 수 있으니, 다시 주문하기 전에 "{{tab}}"을(를) 확인하세요.',
    },
    impostor: {
      title: '알고 계신 {{symbol}} 토큰이 아닙니다',
      text: '이 토큰은 {{symbol}}라는 이름을 쓰지만 인증되지 않았습니다. 여기서는 주문할 수 없습니다. 이미 낸 주문은 취소할 수 있습니다.',
    },
    user_blocked: {
      title: '이용 제한 중',
      text: '현재 {{symbol}} 페어를 거래할 수 없습니다. 자세한 내용은 지원팀에 문의하세요.',
    },
  },
  'assets-tabbar': {
    personal: '개인',
    trading: '트레이딩',
  },
  exchange_tabbar: {
    exchange: '거래소',
    markets: '마켓',
    trading: '트레이딩 지갑',
  },
};
