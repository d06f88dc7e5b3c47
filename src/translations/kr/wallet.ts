/*
 * Korean texts for the asset list, asset and token details, hidden assets and the deposit address
 * dialog. The address warnings are chosen by asset key, and each names what may be sent there, so
 * a wrong pairing could lead a user to lose funds. The messages in hidden_assets quote labels
 * defined in shell.ts.
 */
import type { wallet as english } from '../en-US/wallet';

/**
 * In address_dialog, pegged needs both placeholders in order, source first: Bitcoin and Ethereum
 * give "Bitcoin → Ethereum 래핑". The pbtc first line asks for BTC, the same as bitcoin, because the
 * user deposits bitcoin and the token appears on Ethereum afterwards. Its minimum deposit of
 * 0.0005 BTC is written into second_line_pbtc without a placeholder, so a changed minimum has to
 * be edited by hand here.
 */
export const wallet: typeof english = {
  force_enroll_token: {
    title: '토큰 직접 추가',
    input_address_placeholder: '토큰 주소',
  },
  asset_details: {
    empty_list_message: '표시할 거래 내역이 없습니다',
    empty_list_additional_message: '입금하고 자산 관리를 시작하세요',
    empty_list_cta: '입금하기',
    multi_recipient: '받는 사람 여러 명',
    buy_coming_soon: '곧 이 자산을 구매할 수 있습니다',
    swap_coming_soon: '곧 이 자산을 스왑할 수 있습니다',
    transfer_disabled: '전송할 자금이 없습니다',
    transfer: '전송',
  },
  token_details: {
    details: '상세 정보',
    address: '토큰 주소',
    name: '이름',
    symbol: '심볼',
    decimals: '소수 자릿수',
    total_supply: '총 공급량',
    editable: {
      errors: {
        missing_name: '이름을 입력하세요',
        missing_symbol: '심볼을 입력하세요',
      },
    },
  },
  hidden_assets: {
    title: '숨긴 자산',
    empty_state: {
      title: '숨긴 자산이 없습니다',
      body: '"내 자산"에서 카드를 밀어 암호화폐를 숨길 수 있습니다',
    },
    show_action_notification: '자산이 지갑에 다시 표시됩니다',
    hide_action_notification: '숨긴 자산은 "더보기"에서 볼 수 있습니다',
    show_action: '표시',
    hide_action: '숨기기',
    info_action: '정보',
  },
  address_dialog: {
    title: {
      main: '{{ blockchain }} 주소',
      token: '{{ blockchain }} 토큰 주소',
      pegged: '{{ blockchain_from }} → {{ blockchain }} 래핑',
    },
    alert: {
      first_line: {
        ethereum: '이 주소로는 이더(ETH) 또는 이더리움 토큰만 입금하세요',
        bitcoin: '이 주소로는 비트코인(BTC)만 입금하세요',
        litecoin: '이 주소로는 라이트코인(LTC)만 입금하세요',
        pbtc: '이 주소로는 비트코인(BTC)만 입금하세요',
      },
      second_line: '다른 디지털 자산을 보내면 영구적으로 손실될 수 있습니다',
      second_line_pegged: '비트코인이 이더리움에서 자동으로 토큰화됩니다',
      second_line_pbtc:
        '비트코인이 이더리움에서 자동으로 토큰화됩니다. 아토믹 스왑과 이더리움 DeFi에서 사용할 수 있습니다. 최소 입금액: 0.0005 BTC',
    },
    no_address: {
      first_line: '연결 문제로 인해 현재 주소를 표시할 수 없습니다',
      second_line: '연결을 확인하거나 나중에 다시 시도하세요',
    },
    snackbar: {
      share: {
        success: '주소를 공유했습니다',
        failure: '주소를 공유하는 중 오류가 발생했습니다',
      },
      copy: {
        success: '주소가 클립보드에 복사되었습니다',
        failure: '주소를 복사하는 중 오류가 발생했습니다',
      },
    },
  },
  assets: {
    personal_wallet: '개인 지갑',
    statistics: '통계',
  },
  personal_wallet: {
    snackbars: {
      empty_history: '표시할 거래 내역이 없습니다',
    },
  },
  compound_card: {
    supply_balance: '기초 자산 잔액',
    interest_earned: '누적 이자',
    supply_rate: '현재 연이율 % (APR)',
  },
};
