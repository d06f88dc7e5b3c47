// The layers of the application: of two elements that overlap, the one with the higher number is on top.
export const elevationOffset0 = 0;
export const elevationOffset1 = 1;
export const elevationOffset2 = 2;
export const elevationOffset3 = 3;
export const elevationOffset4 = 4;
export const elevationOffset6 = 6;
export const elevationOffset8 = 8;
export const elevationOffset12 = 12;
export const elevationOffset16 = 16;
export const elevationOffset24 = 24;
/** Headers that lie above what a page layers for itself. */
export const elevationOffset202 = 202;
/** Dialogs and snackbars. */
export const elevationOffset210 = 210;
/** The full-screen loader. */
export const elevationOffset216 = 216;
