/*
 * Builds the global style sheet from a reset of the browser's own looks, the font faces and a few
 * rules for all elements. `reset` and `typefaces` are put together once, when the module loads,
 * and `GlobalStyle` places them first. That order matters where selectors weigh the same, because
 * the later rule wins: `classicPageStyle` can still override the reset. The block for reduced
 * motion needs `!important` to win over the components' own styles.
 */
import montserrat from '@expo-google-fonts/montserrat/400Regular/Montserrat_400Regular.ttf';
import montserratSemiBold from '@expo-google-fonts/montserrat/600SemiBold/Montserrat_600SemiBold.ttf';
import robotoLight from '@expo-google-fonts/roboto/300Light/Roboto_300Light.ttf';
import roboto from '@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf';
import robotoMedium from '@expo-google-fonts/roboto/500Medium/Roboto_500Medium.ttf';
import robotoBold from '@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf';
import { createGlobalStyle, css } from 'styled-components';
import { classicPageStyle } from './classicPageStyle';
import { fonts } from './theme/fonts';

/**
 * Browsers take the first source in `src` that they can use, so an installed copy saves the
 * download. For 'Roboto Light' and 'Roboto-Light' the list holds two `local` entries and then the
 * file; without installed names it holds the file alone. Each entry brings its own comma, so the
 * list stays valid in both cases.
 */
const fontFace = (family: string, weight: number, file: string, ...installed: string[]): string => `
  @font-face {
    font-family: "${family}";
    font-weight: ${weight};
    font-style: normal;
    src: ${installed.map((name) => `local("${name}"), `).join('')}url("${file}") format("truetype");
  }
`;

/**
 * Three faces share the family 'Roboto', so `font-weight` chooses among them. Weight 500 is a
 * family of its own: asking 'Roboto' for 500 gives the 400 face, and asking for 600 gives the 700
 * one.
 */
const typefaces = [
  fontFace('Montserrat-Regular', 400, montserrat),
  fontFace('Montserrat-SemiBold', 600, montserratSemiBold),
  fontFace('Roboto', 300, robotoLight, 'Roboto Light', 'Roboto-Light'),
  fontFace('Roboto', 400, roboto, 'Roboto', 'Roboto-Regular'),
  fontFace('Roboto', 700, robotoBold, 'Roboto Bold', 'Roboto-Bold'),
  fontFace('Roboto-Medium', 500, robotoMedium),
].join('');

/**
 * `font: inherit` also takes the bold and italic looks from `strong`, `em` and the headings, so a
 * component has to ask for them. `[hidden]` needs `!important`, or a component's own `display`
 * would show the element again.
 */
const reset = css`
  html, body, div, span, applet, object, iframe, blockquote, pre, a, abbr, acronym, address, big, cite, code, del,
  dfn, em, img, ins, kbd, q, s, samp, small, strike, strong, sub, sup, tt, var, b, u, i, center, dl, dt, dd, ol, ul,
  li, fieldset, form, label, legend, table, caption, tbody, tfoot, thead, tr, th, td, article, aside, canvas, details,
  embed, figure, figcaption, footer, header, hgroup, main, menu, nav, output, ruby, section, summary, time, mark,
  audio, video {
    margin: 0;
    padding: 0;
    border: 0;
    font: inherit;
    font-size: 100%;
    vertical-align: baseline;
  }
  /* Headings and paragraphs keep their margins: the older pages rest on them. */
  h1, h2, h3, h4, h5, h6, p {
    padding: 0;
    border: 0;
    font: inherit;
    font-size: 100%;
    vertical-align: baseline;
  }
  article, aside, details, figcaption, figure, footer, header, hgroup, main, menu, nav, section {
    display: block;
  }
  [hidden] {
    display: none !important;
  }
  body {
    line-height: 1;
  }
  ol, ul, menu {
    list-style: none;
  }
  blockquote, q {
    quotes: none;
  }
  blockquote::before, blockquote::after, q::before, q::after {
    content: none;
  }
  table {
    border-collapse: collapse;
    border-spacing: 0;
  }
`;

/** The rules for every element of every page. The application draws it once, around all pages. */
export const GlobalStyle = createGlobalStyle`
  ${reset}
  ${typefaces}
  :root, html, body {
    font-family: ${fonts.primary};
  }
  /* Korean would break between any two letters, although it has blanks between its words. */
  :root:lang(ko) {
    word-break: keep-all;
    overflow-wrap: break-word;
  }
  *, *::before, *::after {
    box-sizing: border-box;
  }
  /* Titles and layers, which have the focus only to be read aloud. */
  [tabindex="-1"]:focus {
    outline: none;
  }
  * {
    -webkit-tap-highlight-color: transparent;
    -webkit-overflow-scrolling: touch;
  }
  ${classicPageStyle}
  /*
   * Whoever waits for the end of an animation still hears of it. Endless ones stop after their first round. Changes come
   * at once: what is still about to be seen cannot take the focus.
   */
  @media (prefers-reduced-motion: reduce) {
    *, *::before, *::after {
      animation-duration: 1ms !important;
      animation-iteration-count: 1 !important;
      transition: none !important;
      scroll-behavior: auto !important;
    }
  }
`;
