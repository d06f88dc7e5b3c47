import { css } from 'styled-components';
import { fonts } from './theme/fonts';

/** The style sheet of the older pages, which name their boxes by classes. */
export const classicPageStyle = css`
  :where(.page) {
    width: 100vw;
    font-family: ${fonts.primary};
  }
  /* Twice the class: these two also win over what the frame itself sets. */
  .page.page {
    font-size: 16px;
    line-height: 1.3;
  }
  .page--material__content {
    width: 100%;
    padding: 16px;
  }
  .page--no-top-padding .page--material__content {
    padding-top: 0;
  }
`;
