/*
 * Korean texts for the frame around the screens: connection banners, delay notices, the bottom
 * toolbar and the request to share usage data.
 */
import type { shell as english } from '../en-US/shell';

/**
 * {{blockchains}} stands last, after a colon, so a list of any length fits without a Korean
 * particle: "Ethereum, Bitcoin" simply ends the sentence. The toolbar labels 내 자산 and 더보기 are
 * quoted by hidden_assets in wallet.ts, so renaming either means editing those messages too.
 */
export const shell: typeof english = {
  banners: {
    connection_issues: '연결 문제',
    sync_blockchain: {
      title: '블록체인 동기화',
      content: '잔액을 업데이트하고 있습니다',
    },
    app_offline: '기기가 오프라인 상태인 것 같습니다',
  },
  connection_problems: {
    message: '죄송합니다. 일부 데이터의 업데이트가 지연되고 있습니다: {{blockchains}}',
  },
  outdated_blocks_alert: {
    message: '죄송합니다. 데이터 업데이트가 지연되고 있습니다',
    last_update: '마지막 업데이트:',
  },
  bottom_toolbar: {
    exchange: '거래소',
    your_assets: '내 자산',
    address_book: '주소록',
    settings: '더보기',
    zorvacrowd: 'Zorva Crowd',
  },
  share_anonymous_data_modal: {
    title: '사용 패턴을 공유하여 Zorva 개선에 도움을 주세요',
    body: '저희는 Zorva가 어떻게 사용되는지 파악하고 향후 개발에 참고하기 위해 익명 데이터를 수집합니다. 도움을 주시면 감사하겠지만, 이는 선택 사항이며 언제든지 변경할 수 있습니다',
    cta: '익명 데이터 공유',
    secondary_cta: '공유 안 함',
  },
};
