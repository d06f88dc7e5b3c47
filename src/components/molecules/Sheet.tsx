import {
  type ComponentProps,
  type ReactNode,
  type RefObject,
  useEffect,
  useEffectEvent,
  useId,
  useRef,
} from 'react';
import { now } from '~/native/clock';
import { Elevation } from '../atoms/Elevation';
import { Flex } from '../atoms/Flex';
import { Heading } from '../atoms/Heading';
import { Overlay } from '../atoms/Overlay';
import { inColumn } from '../column';
import { useLayer } from '../hooks/useLayer';
import { clearOfSafeArea } from '../mixins';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { corners } from '../theme/corners';
import { elevationOffset16 } from '../theme/elevationOffsets';
import { IconButton } from './IconButton';

/** What the screen has left for the body of a sheet. */
export const MAX_BODY_HEIGHT = 'calc(100vh - 144px)';

/** In milliseconds: where a sheet has just opened, the second of two presses lands beside its card. */
const DOUBLE_PRESS = 500;

type Shown = { readonly show: boolean };

const Layer = styled(Overlay)<Shown>`
  /* It is there at once when the sheet opens, and stays until the card has gone. */
  transition: visibility ${({ show }) => (show ? 0 : 0.5)}s;
`;

/** A tap anywhere beside the card closes the sheet. */
const Beside = styled.div`
  position: absolute;
  inset: 0;
`;

const Card = styled(Elevation)<Shown>`
  ${inColumn}
  display: flex;
  position: relative;
  z-index: ${elevationOffset16};
  border-radius: ${corners.sheet};
  background-color: ${colors.white};
  ${clearOfSafeArea()}
  /* Out of view with its shadow. */
  transform: translateY(${({ show }) => (show ? 0 : 'calc(100% + 40px)')});
  transition: transform 300ms ease-out;
`;

const Contents = styled(Flex)`
  width: 100%;
`;

const TitleWrapper = styled(Flex)`
  padding: 12px 0 8px 16px;
  user-select: none;
`;

const Title = styled(Heading)`
  min-width: 0;
  margin: 0;
  overflow-wrap: anywhere;
`;

const ChildrenWrapper = styled.div`
  max-height: ${MAX_BODY_HEIGHT};
  overflow: hidden auto;
  overscroll-behavior: contain;
  -webkit-overflow-scrolling: auto;
`;

export type SheetProps = Omit<ComponentProps<typeof Layer>, 'title' | 'show'> & {
  readonly title: ReactNode;
  /** Whoever shows the sheet takes it away. */
  readonly onClose: () => void;
  readonly show?: boolean;
  /** Has the focus when the sheet opens. */
  readonly initialFocus?: RefObject<HTMLElement | null>;
};

/** A card that slides up from the bottom over the page. While it is closed, its body stays there and keeps its state. */
export function Sheet({ title, onClose, children, show = false, initialFocus, ...others }: SheetProps) {
  const card = useLayer('sheet', show, initialFocus);
  const end = useRef<HTMLDivElement>(null);
  const beside = useRef<HTMLDivElement>(null);
  useEscape(beside, onClose);
  const openedAt = useRef(0);
  useEffect(() => {
    if (show) openedAt.current = now();
  }, [show]);
  const titleId = useId();
  return (
    <Layer show={show} justifyContent="flex-end" {...others}>
      <Beside
        ref={beside}
        // The focus stays in the card.
        onMouseDown={(event) => event.preventDefault()}
        onClick={() => now() - openedAt.current > DOUBLE_PRESS && onClose()}
      />
      {/* Beyond the card the Tab key would reach the page beneath: from either end it goes on at the other. */}
      <Flex tabIndex={0} onFocus={() => end.current?.focus()} />
      <Card
        depth={20}
        show={show}
        ref={card}
        flex="none"
        role="dialog"
        aria-modal
        aria-labelledby={titleId}
        tabIndex={-1}
      >
        <Contents>
          <TitleWrapper direction="row" justifyContent="space-between" alignItems="center">
            <Title level={5} id={titleId}>
              {title}
            </Title>
            <IconButton
              icon="close"
              iconColor="secondary600"
              variant="transparent"
              data-hook="sheet-close-button"
              onClick={() => onClose()}
            />
          </TitleWrapper>
          <ChildrenWrapper>{children}</ChildrenWrapper>
        </Contents>
        <div ref={end} tabIndex={-1} />
      </Card>
      <Flex tabIndex={0} onFocus={() => card.current?.focus()} />
    </Layer>
  );
}

/** Escape closes the sheet as a tap beside its card does: not while something else covers it. */
function useEscape(beside: RefObject<HTMLElement | null>, onClose: () => void): void {
  const press = useEffectEvent(({ key, isComposing }: KeyboardEvent) => {
    if (key === 'Escape' && !isComposing && document.elementFromPoint(0, 0) === beside.current) onClose();
  });
  useEffect(() => {
    const hear = (event: KeyboardEvent) => press(event);
    window.addEventListener('keydown', hear);
    return () => window.removeEventListener('keydown', hear);
  }, []);
}
