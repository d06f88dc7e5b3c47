/*
 * Korean texts for how an action ended: success pages, error pages, and warnings about the device,
 * its storage or a low balance. Most entries are groups of strings, but insufficient_funds_alert
 * is a bare string at the top level and is looked up directly.
 */
import type { outcomes as english } from '../en-US/outcomes';

/**
 * send_us_a_report_complete is wrapped in a p tag; parseMarkup splits it into empty text, "p", the
 * content and empty text, so a single p element remains. In persistence_error, full is for data
 * that could not be written and withheld for data that could not be read; both warn that changes
 * made now are lost when the app closes, so that warning must survive rewording.
 * insufficient_eth_sub explains that sending a token still needs ETH, because Ethereum fees are
 * paid in ETH and not in the token.
 */
export const outcomes: typeof english = {
  success_pages: {
    well_done: '잘하셨습니다!',
    thanks: '요청이 접수되었습니다!',
    change_password_complete_title: '비밀번호 변경 완료하기',
    change_password_complete_msg: '비밀번호 변경을 완료하려면 앱을 닫은 후 Zorva 앱을 다시 실행하세요.',
    change_password_cta: '앱 다시 시작',
    reset_nonce_complete: '논스가 초기화되었습니다',
    restore_complete: '모든 데이터가 복원되었습니다',
    send_us_a_report_complete: '<p>지원팀이 내용을 확인한 후 최대한 빨리 연락드리겠습니다</p>',
    verify_backup_complete: '백업이 완료되었습니다',
    go_to_transaction_list: '거래 내역으로 이동',
  },
  insufficient_balance: {
    main: '1단계 주소 인증에 필요한 트랜잭션을 진행하려면 ETH가 필요합니다',
    cta: '입금하기',
  },
  error_pages: {
    something_went_wrong: '문제가 발생했습니다',
    kyc_fail: '죄송합니다. 본인 인증 중 문제가 발생했습니다.',
    kyc_fail_try_again: '다시 시도하세요.',
    transaction_fail: '죄송합니다. 트랜잭션을 블록체인에 전송하지 못했습니다.',
    transaction_fail_try_again: '다시 시도하세요.',
    send_us_a_report_fail: '죄송합니다. 신고를 전송하지 못했습니다. 나중에 다시 시도하세요.',
    insufficient_eth: '트랜잭션 수수료를 낼 ETH가 부족합니다',
    insufficient_eth_sub: '이더리움 기반 토큰을 전송하려면 지갑에 ETH가 있어야 합니다',
    generic_error: {
      oops: '앗, 저희가 실수했습니다!',
      oops_network_error: '앗, 네트워크 오류가 발생했습니다!',
      sorry: '죄송합니다. 문제가 발생했습니다',
      sorry_try_again: '죄송합니다. 문제가 발생했습니다. 나중에 다시 시도하세요.',
      unexpected_error: '예기치 않은 오류가 발생했습니다',
    },
    unauthorized: {
      title: '권한 없음',
      text: '이 작업을 수행할 권한이 없습니다',
    },
    fiatPurchase: {
      quote: {
        title: '연결 문제',
        text: 'Simplex에서 환율을 가져오는 데 문제가 있습니다. 나중에 다시 시도하세요.',
      },
      payment: {
        title: '연결 문제',
        text: 'Simplex로 결제를 전송하는 데 문제가 있습니다. 나중에 다시 시도하세요.',
      },
    },
    token_swap: {
      title: '연결 문제',
      text: '스왑 요청을 전송하는 데 문제가 있습니다. 나중에 다시 시도하세요.',
    },
  },
  rooted_device: {
    title: '경고: 루팅된 기기',
    message: '루팅된 기기를 사용하고 있는 것 같습니다. 지갑이 안전하지 않을 수 있습니다.',
  },
  persistence_error: {
    title: '경고: 데이터 저장 문제',
    message: '기기에서 앱 데이터를 저장하는 중 문제가 발생한 것 같습니다. 앱을 초기화해야 했습니다.',
    not_saved: '변경 사항이 저장되지 않습니다',
    full: '기기가 앱 데이터를 저장하지 못했습니다. 저장 공간이 부족할 수 있습니다. 지갑은 안전하지만, 지금 변경하는 내용은 앱을 종료하면 사라집니다.',
    withheld:
      '기기가 앱 데이터를 읽지 못합니다. 지갑은 안전하지만, 지금 변경하는 내용은 앱을 종료하면 사라집니다.',
  },
  insufficient_funds_alert: '잔액 부족',
};
