import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { addSnackbar, takeBackSnackbar } from '~/store/notifications/actions';

type Look = Parameters<typeof addSnackbar>[1];

/**
 * Tells the user what keeps a form from going on. Once the form holds something else, that may no longer be so: its next
 * change takes the notice back, and so does leaving it.
 *
 * @example
 * const notify = useFormNotice(amount);
 * <Button disabled onDisabledClick={() => notify(translate('stake_qir.min_amount'))} />
 */
export function useFormNotice(content: unknown): (text: string, look?: Look) => void {
  const dispatch = useDispatch();
  const given = useRef<string[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the content takes the notice back.
  useEffect(
    () => () => {
      for (const id of given.current.splice(0)) dispatch(takeBackSnackbar(id));
    },
    [content, dispatch],
  );
  return (text, look) => {
    const notice = addSnackbar(text, look);
    given.current.push(notice.payload.id);
    dispatch(notice);
  };
}
