import type { ComponentType } from 'react';
import { WithNoAnalytics } from '../atoms/WithNoAnalytics';
import { WithNoScreenshot } from '../atoms/WithNoScreenshot';

/** For pages with secrets: while one is shown, it is neither recorded nor on a screenshot. */
export const WithPrivacy = <Props extends object>(BaseComponent: ComponentType<Props>) =>
  WithNoAnalytics(WithNoScreenshot(BaseComponent));
