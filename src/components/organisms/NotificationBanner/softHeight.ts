import { css } from 'styled-components';
import { followFingers } from '../../fingers';
import { easings } from '../../theme/easings';

/** For an element that `followContent` gives its height. Room is left for the shadow of a card. */
export const softHeight = css`
  flex: none;
  clip-path: inset(0 0 -8px);
  transition: height 0.3s ${easings.easeInOutQuad};
`;

/**
 * Gives an element the height of its only child whenever that changes. While a finger is down, the height stands still, and
 * with it all that lies below: the finger would come up from something else than it was put on.
 */
export function followContent(element: HTMLElement): () => void {
  const content = element.firstElementChild as HTMLElement;
  let isHeld = false;
  const follow = () => {
    if (!isHeld) element.style.height = `${content.offsetHeight}px`;
  };
  const observer = new ResizeObserver(follow);
  observer.observe(content);
  const unfollow = followFingers((isDown) => {
    isHeld = isDown;
    for (const transition of element.getAnimations()) isDown ? transition.pause() : transition.play();
    follow();
  });
  return () => {
    observer.disconnect();
    unfollow();
  };
}
