import { combine } from '../shared/combine';
import { shared } from './shared';

export const STATE_KEY = 'ui';

/** The state of older pages and widgets that outlives them, each part changed only by its owner. */
const pages = combine({});
const widgets = combine({});

const ui = combine({ shared, pages, widgets });
export type UiState = ReturnType<typeof ui>;
export default ui;
