import { css } from 'styled-components';
import { withOpacity } from '~/lib/color';
import { withColumn } from './column';
import { clearOfSafeArea } from './mixins';
import { colors } from './theme/colors';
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

  /* Light text in one column, that scrolls when it is longer than the screen and ends above the buttons. */
  .info-page, .error-page {
    overflow-y: auto;
    color: ${colors.white};
  }
  .info-page .page--material__content, .error-page .page--material__content {
    display: flex;
    flex-direction: column;
    align-items: center;
    padding-top: 80px;
    ${withColumn('16px')}
    padding-bottom: 144px;
  }
  .info-page__item, .error-page__text {
    max-width: 480px;
    margin-bottom: 24px;
  }
  .info-page__icon {
    flex: none;
    width: 160px;
    height: 160px;
  }
  .info-page__text, .error-page__text {
    overflow-wrap: anywhere;
  }
  .error-page__text {
    margin-top: 24px;
  }
  :where(.info-page__text, .error-page__text) :is(h1, h2, h3, p) {
    margin: 0 0 16px;
  }
  :where(.info-page__text, .error-page__text) :is(h1, h2, h3) {
    font-size: 24px;
  }

  .button-container-page-bottom {
    position: fixed;
    right: 0;
    bottom: 0;
    left: 0;
    gap: 8px;
    padding: 16px;
    ${withColumn('16px')}
    background-color: ${colors.white};
  }
  /* Text that scrolls beneath the buttons fades out. */
  .button-container-page-bottom--flat {
    background: linear-gradient(${withOpacity(colors.secondary, 0)}, ${colors.secondary} 16px);
  }
  .button-container-page-bottom--adapted {
    ${clearOfSafeArea('16px')}
  }

  .desktop-scrollbar-style ::-webkit-scrollbar {
    width: 8px;
  }
  .desktop-scrollbar-style ::-webkit-scrollbar-thumb {
    border-radius: 8px;
    background-color: ${colors.secondary200};
    box-shadow: inset 0 0 6px ${withOpacity(colors.white, 0.3)};
  }
`;
