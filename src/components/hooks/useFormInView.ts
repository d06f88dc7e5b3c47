import { type RefObject, useEffect, useRef } from 'react';

/**
 * Keeps a form in view, down to its button, while the user fills it in: the phone's keyboard leaves little of the screen.
 * The form takes the reference.
 */
export function useFormInView<Form extends HTMLElement>(): RefObject<Form | null> {
  const form = useRef<Form>(null);
  const show = () => {
    const field = document.activeElement;
    if (!form.current?.contains(field)) return;
    form.current.scrollIntoView({ block: 'nearest' });
    // What does not fit ends with the field.
    field?.scrollIntoView({ block: 'nearest' });
  };
  useEffect(show);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it reads nothing but references.
  useEffect(() => {
    window.addEventListener('resize', show);
    return () => window.removeEventListener('resize', show);
  }, []);
  return form;
}
