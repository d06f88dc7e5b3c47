import { type ComponentType, useLayoutEffect } from 'react';
import { disable, enable } from '~/native/screenshots';

/** Blocks screenshots while a component with secrets is on the screen. */
export const WithNoScreenshot =
  <Props extends object>(BaseComponent: ComponentType<Props>) =>
  (props: Props) => (
    <>
      <ScreenshotBlocker />
      <BaseComponent {...props} />
    </>
  );

function ScreenshotBlocker() {
  useLayoutEffect(() => {
    disable().catch(ignore);
    return () => void enable().catch(ignore);
  }, []);
  return null;
}

/** The page shows all the same on a device that cannot block them. */
const ignore = (): void => {};
