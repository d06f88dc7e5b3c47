/*
 * Korean texts for creating, backing up, verifying and restoring a wallet, and for setting its
 * password. The screens share one term, 백업 문구, for the twelve-word phrase, so a change of wording
 * has to be made in all these groups together. Two of the strings hold simple tags in the form
 * that parseMarkup in markup.ts reads.
 */
import type { onboarding as english } from '../en-US/onboarding';

/**
 * In fill_in the particle 를 is fixed, which suits a value ending in a vowel, as word_1 to word_12
 * do with 단어. fill_words already contains 단어, so its {{ordinal_number}} should be just "3번째"; a
 * value of "3번째 단어" would repeat the noun. parseMarkup splits that string into the text before the
 * tag, "small", "(백업 문구)" and an empty tail, giving a text node and a small element, as empty text
 * is skipped. The minimum of 4 in errors.length is plain text, so it must be edited by hand if the
 * password rule changes.
 */
export const onboarding: typeof english = {
  onboarding: {
    highly_secure_wallet: {
      title: '매우 안전한 지갑',
      first_paragraph: '개인 키는 이 기기를 벗어나지 않습니다',
      second_paragraph: '오직 본인만 자금에 접근할 수 있습니다',
    },
    ethereum_token: {
      title: '이더와 이더리움 토큰',
      first_paragraph: '이더와 모든 이더리움 토큰을 보내고, 받고, 보관하세요',
      second_paragraph: '모든 자산을 한곳에서 관리하세요',
    },
    simple_backup: {
      title: '간편한 백업',
      first_paragraph: '12개의 단어를 적어 두면 지갑이 백업됩니다',
      second_paragraph: '이 단어로 어떤 기기에서든 지갑을 복원할 수 있습니다',
    },
  },
  create_or_restore: {
    create_new_wallet: '새 지갑 만들기',
    restore: '복원',
    unlock_your_wallet: '지갑 잠금 해제',
  },
  backup: {
    next: '다음',
    start: '백업 시작',
    title: '지갑 백업',
    first_paragraph: '백업 문구는 지갑을 복원할 수 있는 유일한 방법입니다',
    second_paragraph: '12개의 단어를 순서대로 적어 안전한 곳에 보관하세요',
    warning: '이 단어를 아는 사람은 누구나 자금을 사용할 수 있습니다',
    backup_now: '지금 백업',
    password_prompt_title: '지갑 잠금 해제',
    password_prompt_cta: '잠금 해제',
    password_prompt_description: '백업 문구를 보려면 비밀번호를 입력하세요',
    page0: {
      title: '모든 Zorva 지갑에는 고유한 백업 문구가 있습니다',
      text: '백업 문구는 무작위로 선택된 12개의 단어로, 비밀번호를 잊어버려도 언제든지 지갑을 복구하고 이용할 수 있게 해 줍니다',
    },
    page1: {
      title: '백업 문구를 가진 사람은 누구나 자금을 사용할 수 있습니다',
      text: '백업 문구를 절대 공유하지 말고 오프라인으로 안전한 곳에 보관하세요',
    },
    page2: {
      title: '백업 문구를 디지털로 저장하지 마세요',
      text: '종이와 펜으로 직접 적어 두는 것이 가장 좋습니다',
    },
  },
  verify_backup: {
    title: '백업 확인',
    fill_in: '{{word}}를 입력하세요',
    word_1: '1번째 단어',
    word_2: '2번째 단어',
    word_3: '3번째 단어',
    word_4: '4번째 단어',
    word_5: '5번째 단어',
    word_6: '6번째 단어',
    word_7: '7번째 단어',
    word_8: '8번째 단어',
    word_9: '9번째 단어',
    word_10: '10번째 단어',
    word_11: '11번째 단어',
    word_12: '12번째 단어',
    error: '단어가 올바르지 않습니다',
  },
  verify_word: {
    error: '단어가 올바르지 않습니다',
    fill_words: '{{ordinal_number}} 단어를 입력하세요 <small>(백업 문구)</small>',
  },
  restore: {
    title: '복원',
    message_part_one: '지갑을 복원하려면 백업 문구의 12개 단어가 필요합니다.',
    message_part_two: '지금 이 기기에 있는 지갑은 복원한 지갑으로 교체됩니다.',
    restore_now: '지금 복원',
  },
  restore_phrase: {
    title: '복원',
    type_words: '"백업 문구"의 <strong>12개 단어</strong>를 입력하세요',
    separate_words: '단어를 공백으로 구분하고 순서를 지켜 입력하세요',
    invalid_mnemonic_error: '문구가 올바르지 않습니다. 확인 후 다시 시도하세요',
  },
  restore_password: {
    title: '복원',
    set_password: '지갑 접근을 보호할 비밀번호를 설정하세요',
  },
  password_form: {
    enter_password: '비밀번호 만들기',
    repeat_password: '비밀번호 다시 입력',
    cta_text: '만들기',
    errors: {
      length: '비밀번호는 4자 이상이어야 합니다',
      match: '비밀번호와 확인 비밀번호가 일치하지 않습니다.',
      old_password: '기존 비밀번호가 올바르지 않습니다',
    },
  },
  nobackup: {
    title: '아직 지갑을 백업하지 않았습니다',
    description: '지갑을 백업하지 않으면 모든 자금을 잃을 수 있습니다',
    main_cta: '지금 백업',
    secondary_cta: '지금은 건너뛰기',
  },
  terms_of_service: {
    title: '서비스 약관',
    btn_label: '동의합니다',
    not_loaded: '약관을 불러올 수 없습니다',
  },
  create_new_wallet: {
    page_title: '새 지갑 만들기',
    message: 'Zorva는 회원님의 키를 보관하지 않으며 비밀번호를 복구해 드릴 수 없습니다',
  },
  show_backup: {
    page_title: '백업 문구',
    alert_title: '지갑의 백업 문구입니다',
    alert_contents: '다음 단어를 순서대로 적어 안전한 곳에 보관하세요',
    cta_label: '확인 시작',
  },
};
