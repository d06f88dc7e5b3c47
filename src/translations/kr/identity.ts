/*
 * Korean texts that lead a user through identity verification, from banner states to prompts and
 * step dialogs. The wording describes three tiers: the first asks for a confirmed email and ETH
 * address, the second raises limits and the third removes them. Dialog groups differ in shape,
 * some using cta and secondary_cta and others button and sub_button, so a group can't be copied
 * over another without renaming its keys.
 */
import type { identity as english } from '../en-US/identity';

/**
 * Verifying an address takes a transaction, which is why kyc_tx_missing_funds_dialog asks for ETH
 * to pay a fee; insufficient_balance in outcomes.ts gives the same reason and should keep agreeing
 * with it. Tier keys come in two spellings, such as tier1_complete beside tier_1_rejected, so a
 * key built from a tier number has to follow the exact form used here.
 */
export const identity: typeof english = {
  kyc_banner: {
    title: '본인 인증',
    missing_steps: '인증의 마지막 단계를 완료하세요',
    verify_email: '이메일 주소를 인증하세요',
    verify_eth_address: 'ETH 주소를 인증하세요',
    verify_eth_address_pending: 'ETH 주소를 인증하고 있습니다',
    tier1_notification: '본인 인증으로 1단계를 완료하세요',
    tier1_in_progress: '1단계 인증 진행 중',
    tier1_complete: '1단계 인증이 완료되었습니다',
    tier2_in_progress: '2단계 인증 진행 중',
    tier_1_rejected: '1단계 인증 신청이 거절되었습니다',
    tier_2_rejected: '2단계 인증 신청이 거절되었습니다',
    tier2_complete: '2단계 인증이 완료되었습니다',
    tier3_in_progress: '3단계 인증 진행 중',
    eth_verification_missing: 'ETH 주소가 아직 인증되지 않았습니다',
    eth_verification_pending: 'ETH 주소 인증이 진행 중입니다',
  },
  kyc_required: {
    title: '본인 인증을 하세요',
    main: 'ICO에 참여하려면 먼저 본인 인증을 해야 합니다',
    cta: '인증 시작',
    secondary_cta: '나중에',
  },
  kyc_address_verified_modal: {
    title: '주소가 인증되었습니다',
    text: 'ETH 주소가 Tokvane 계정에 연결되었습니다',
    cta: '진행',
    secondary_cta: '닫기',
  },
  kyc_tier_two_required: {
    main: '2단계 인증 필요',
    secondary: '이 ICO에 투자하려면 Tokvane에서 인증 절차를 완료하세요',
    cta: '인증 시작',
    secondary_cta: '나중에',
  },
  kyc_tier_one_missing_eth_confirmation_modal: {
    main: 'ETH 주소가 아직 인증되지 않았습니다',
    secondary: '1단계 인증을 완료하려면 주소를 인증하세요',
  },
  kyc_tier_one_missing_email_confirmation_modal: {
    main: '인증 이메일을 보내 드렸습니다',
    secondary: '계정을 활성화하려면 방금 이메일로 보내 드린 링크를 누르세요',
    cta: '메일함을 확인할게요',
    secondary_cta: '인증 이메일 다시 보내기',
    resend_success: '이메일을 보냈습니다',
    resend_error: '문제가 발생했습니다. 나중에 다시 시도하세요',
  },
  kyc_tier1_modal: {
    button: '본인 인증하기',
    sub_button: '나중에',
  },
  kyc_tier1_approved_modal: {
    main: '1단계 인증이 완료되었습니다',
    secondary: '모든 서비스를 이용하려면 2단계 인증을 계속하세요',
    button: '2단계로 이동',
    sub_button: '나중에',
  },
  kyc_tier2_modal: {
    main: '2단계 인증',
    secondary: '한도를 높이려면 본인 인증을 하세요',
    button: '인증 시작',
    sub_button: '나중에',
  },
  kyc_tier3_modal: {
    main: '3단계 인증',
    secondary: '한도를 없애려면 마지막 단계를 완료하세요',
    button: '인증 시작',
    sub_button: '나중에',
  },
  kyc_address_verification: {
    unlock_sheet: {
      title: 'ETH 주소 인증',
      button_text: '인증 확인',
    },
    error: {
      title: '오류가 발생했습니다',
      text: '현재 주소 인증 서비스를 이용할 수 없습니다. 나중에 다시 시도하세요.',
    },
  },
  kyc_tx_missing_funds_dialog: {
    title: '잔액 부족',
    text: '주소를 인증하는 트랜잭션의 수수료를 내려면 ETH가 필요합니다',
  },
};
