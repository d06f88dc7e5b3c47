/*
 * Korean texts for the settings list and for the pages and dialogs it leads to, such as password
 * change, reset, problem report and notification choices. Rows of the list are under preferences,
 * while the pages have their own top-level groups, so some names occur twice: tokvane_settings is
 * both a page with items and a row with a title and description. The key remember-password is
 * quoted because a hyphen is not allowed in a bare property name. The title of preferences, 더보기,
 * is also the toolbar label in shell.ts and is quoted in a wallet.ts message, so the three should
 * change together.
 */
import type { settings as english } from '../en-US/settings';

/**
 * kyc_status has two spellings for several states: tier1 and tier_1 share a text, as do
 * tier_1_rejected and rejected_tier_1, so edit both or the same state will read differently. The
 * nonce texts concern the account's transaction count: if the chain has counted 5, the next nonce
 * is 5, and a transaction sent with 7 waits until 5 and 6 exist, which rereading the count can
 * avoid for new ones. message_aftermath says the app closes, its _desktop variant that it
 * restarts. The a tag in privacy_policy_accept carries no address, and parseMarkup would leave a
 * tag with attributes as plain text.
 */
export const settings: typeof english = {
  turn_on_fingerprint_info: {
    cta_alt: '알겠습니다',
    text_alt:
      '기기가 지문 인식을 지원하는지 확인하세요. 빠른 잠금 해제를 사용하려면 기기 설정에서 지문 인식을 켜세요',
  },
  turn_on_touchid_info: {
    cta_alt: '알겠습니다',
    text_alt: '빠른 잠금 해제를 사용하려면 기기 설정에서 Touch ID를 켜세요',
  },
  turn_on_faceid_info: {
    cta_alt: '알겠습니다',
    text_alt: '빠른 잠금 해제를 사용하려면 기기 설정에서 Face ID를 켜세요',
  },
  send_us_a_report: {
    title: '문제 신고',
    textarea_placeholder: '문제를 설명해 주세요...',
    textarea_description: '문제가 언제 발생했고 무엇을 하고 있었는지 꼭 알려 주세요.',
    email_input_placeholder: '이메일',
    email_input_description: '문제 해결에만 사용됩니다',
    privacy_policy_accept:
      '이 양식을 제출하면 <a>개인정보 처리방침</a>에 동의하게 됩니다. 저희는 회원님의 지갑에 접근할 수 없으며, 모든 정보는 문제 해결에만 사용됩니다.',
    missing_description: '설명을 입력하세요',
    invalid_email: '이메일 주소가 올바르지 않습니다',
  },
  change_password: {
    title: '비밀번호 변경',
    description: '비밀번호를 변경하세요',
    enter_old_password: '기존 비밀번호 입력',
  },
  reset_application_confirm: {
    title: '앱 초기화',
    message_action: '앱 데이터를 초기화하려고 합니다.',
    message_aftermath: '초기화가 끝나면 앱이 종료됩니다.',
    message_aftermath_desktop: '초기화가 끝나면 앱이 다시 시작됩니다.',
    delete_contacts: '연락처 삭제',
    delete_token_custom_details: '사용자 지정 토큰 및 앱 설정 삭제',
    delete_all: '모든 앱 데이터 삭제',
    need_backup: '(지갑을 복원하려면 백업 문구가 필요합니다)',
    start_reset: '초기화 시작',
  },
  reset_nonce_confirm: {
    title: '논스 초기화',
    message:
      '이더리움 트랜잭션 횟수를 블록체인에서 다시 읽어 옵니다. 트랜잭션이 처리되지 않을 때 사용하세요.',
    are_you_sure: '계속하시겠습니까?',
  },
  tokvane_settings: {
    title: 'Tokvane 설정',
    items: {
      tokvane: {
        title: 'Tokvane',
        description:
          '이 옵션을 켜면 Zorva가 후원하는 진행 중인 ICO 배너가 지갑에 표시되며, 앱에서 바로 토큰을 구매할 수 있습니다.',
      },
      ico_push_notifications: {
        title: 'ICO 푸시 알림',
        description: '이 옵션을 끄면 Zorva가 후원하는 ICO 알림을 받지 않습니다.',
      },
      ico_airdrop: {
        title: '에어드롭 허용',
        description:
          '이 옵션을 켜면 Zorva가 마케팅 캠페인을 위해 회원님의 지갑 주소를 파트너와 공유할 수 있으며, Zorva 파트너의 에어드롭을 받을 수 있습니다. 에어드롭은 홍보를 위해 토큰을 무료로 나누어 주는 것입니다.',
      },
    },
  },
  preferences: {
    title: '더보기',
    app_version: '앱 버전',
    copy_instance_id_snackbar: '인스턴스 ID가 클립보드에 복사되었습니다',
    sections: {
      security: '보안',
      preferences: '환경설정',
      app_maintenance: '앱 관리',
      support: '지원',
      notifications: '알림',
    },
    reference_currency: {
      title: '기준 통화 설정',
      description: '기준 통화',
    },
    password: {
      title: '비밀번호 변경',
      description: '지갑 비밀번호를 변경합니다',
    },
    password_for_none: {
      title: '비밀번호 입력',
      message: '비밀번호를 입력하세요',
    },
    password_for_fingerprint: {
      title: '지문 사용',
      message: '비밀번호를 입력하세요',
    },
    password_for_touchid: {
      title: 'Touch ID 사용',
      message: '비밀번호를 입력하세요',
    },
    password_for_faceid: {
      title: 'Face ID 사용',
      message: '비밀번호를 입력하세요',
    },
    password_for_remember_password: {
      title: '비밀번호 저장 사용',
      message: '지문만으로 트랜잭션을 보내려면 비밀번호를 입력하세요',
      button: '사용',
    },
    fingerprint: {
      title: '지문으로 잠금 해제',
      description: '지문으로 지갑 잠금을 해제합니다',
    },
    'remember-password': {
      title: '비밀번호 저장',
    },
    none: {
      title: '생체 인식 잠금 해제를 사용할 수 없습니다',
    },
    touchid: {
      title: 'Touch ID로 잠금 해제',
      description: 'Touch ID로 지갑 잠금을 해제합니다',
    },
    faceid: {
      title: 'Face ID로 잠금 해제',
      description: 'Face ID로 지갑 잠금을 해제합니다',
    },
    backup: {
      title: '지갑 백업',
      description: '백업 문구를 적어 두세요',
    },
    reset_application: {
      title: '앱 초기화',
      description: '앱 데이터를 삭제합니다',
    },
    reset_nonce: {
      title: '논스 초기화',
      description: '이더리움 트랜잭션이 처리되지 않을 때 사용하세요',
    },
    tokvane_settings: {
      title: 'Tokvane 설정',
      description: '배너, 알림, 에어드롭',
    },
    report: {
      title: '문제 신고',
      description: '문제를 알려 주세요',
    },
    force_token_enrollment: {
      title: '토큰 직접 추가',
      description: '주소로 토큰을 추가합니다',
    },
    hidden_assets: {
      title: '숨긴 자산',
    },
    kyc_status: {
      title: '본인 인증',
      not_verified: '미인증',
      missing_steps: 'Tokvane에서 마지막 절차를 완료하고 1단계 인증을 받으세요',
      pending_tier_1: '1단계 · 주소 인증 진행 중',
      pending_eth_address_verification: '1단계 · 주소 인증 진행 중',
      tier1: '인증됨 · 1단계',
      tier_1_rejected: '1단계 · 신청이 거절되었습니다',
      tier_2_rejected: '2단계 · 신청이 거절되었습니다',
      pending_tier_2: '2단계 인증 진행 중',
      tier2: '인증됨 · 2단계',
      tier3: '인증됨 · 3단계',
      pending_email_verification: '1단계 · 이메일 인증 필요',
      pending_tier_3: '3단계 인증 진행 중',
      request_eth_address_verification: '1단계 · 주소 인증 필요',
      tier_1: '인증됨 · 1단계',
      rejected_tier_1: '1단계 · 신청이 거절되었습니다',
      rejected_tier_2: '2단계 · 신청이 거절되었습니다',
      rejected_tier_3: '3단계 · 신청이 거절되었습니다',
      tier_2: '인증됨 · 2단계',
      tier_3: '인증됨 · 3단계',
    },
    share_usage: {
      title: '사용 패턴 공유',
      description: '익명 데이터로 Zorva 개선에 도움을 주세요',
    },
    language: {
      title: '언어 선택',
      description: '언어',
    },
    notifications: {
      title: '알림',
      product: '제품 및 시장 소식',
      incoming_txs: '이더리움 입금 트랜잭션',
      outgoing_txs: '이더리움 출금 트랜잭션',
    },
  },
};
