import { COLUMN_WIDTH } from '../../column';
import { colors } from '../../theme/colors';

/** In pixels, as the next one. The bar is never wider. */
export const BOTTOM_SVG_WIDTH = COLUMN_WIDTH;
/** Also its height. */
export const QIR_BUTTON_WIDTH = 48;

const MIDDLE = BOTTOM_SVG_WIDTH / 2;

/** The bar's shape: level, with a wave in the middle that makes room for the button. */
const SHAPE = [
  `M0 9H${MIDDLE - 52}`,
  `C${MIDDLE - 34} 9 ${MIDDLE - 26} 0 ${MIDDLE} 0`,
  `S${MIDDLE + 34} 9 ${MIDDLE + 52} 9`,
  `H${BOTTOM_SVG_WIDTH}V72H0z`,
].join('');

export const BOTTOM_BAR_SVG = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${BOTTOM_SVG_WIDTH} 72"><path fill="${colors.white}" d="${SHAPE}"/></svg>`,
)}`;
