/*
 * Each wrapped instance listens to the window for itself, from mount to unmount, and renders its
 * component again when the keyboard comes or goes.
 */
import { type ComponentType, type ReactNode, useEffect, useState } from 'react';

/**
 * An owner that passes `keyboardVisible` itself overrides the listener, for its props are spread
 * last.
 */
type KeyboardStatus = { readonly keyboardVisible?: boolean };

/** Tells a component whether the on-screen keyboard is shown. */
export const WithKeyboardStatus =
  <Props extends object>(Component: ComponentType<Props & KeyboardStatus>) =>
  (props: Props & KeyboardStatus) => (
    <KeyboardListener>
      {(keyboardVisible) => <Component keyboardVisible={keyboardVisible} {...props} />}
    </KeyboardListener>
  );

function KeyboardListener({ children }: { children: (keyboardVisible: boolean) => ReactNode }) {
  // A keyboard that is already up at mount goes unnoticed until the next event.
  const [keyboardVisible, setKeyboardVisible] = useState(false);
  useEffect(() => {
    const show = () => setKeyboardVisible(true);
    const hide = () => setKeyboardVisible(false);
    // True from before the keyboard rises until it has fully gone.
    window.addEventListener('keyboardWillShow', show, true);
    window.addEventListener('keyboardDidHide', hide, true);
    return () => {
      window.removeEventListener('keyboardWillShow', show, true);
      window.removeEventListener('keyboardDidHide', hide, true);
    };
  }, []);
  return children(keyboardVisible);
}
