import type { contacts as english } from '../en-US/contacts';

export const contacts: typeof english = {
  contacts: {
    title: '주소록',
    empty_list_message: '아직 연락처가 없습니다',
    add_first_contact: '첫 연락처를 추가하세요',
    empty_state_title: '주소록이 비어 있습니다',
    empty_state_body: '자주 사용하는 이더리움 및 비트코인 주소를 저장하세요',
    empty_state_button: '새로 만들기',
  },
  contact_detail: {
    contact_detail: '연락처 정보',
    delete_contact: '연락처 삭제',
    save_contact: '연락처 저장',
    input_name_placeholder: '이름',
    eth_input_address_placeholder: 'ETH 주소',
    btc_input_address_placeholder: 'BTC 주소',
    missing_fields: '입력하지 않은 항목이 있습니다',
    error_address_missing: '주소를 하나 이상 입력하세요',
    error_name_missing: '이름을 입력하세요',
    recipient: '받는 사람',
    scan_qr: 'QR 코드 스캔',
    paste: '클립보드에서 붙여넣기',
    clear: '주소 지우기',
    ltc_input_address_placeholder: 'LTC 주소',
  },
};
