/*
 * Draws the bottom bar: a picture as its background, tabs on both sides and a round button in the
 * middle. The page shown comes in as `active` and decides which tab is highlighted; a press only
 * calls back, and the owner changes the page. While the keyboard is visible, nothing is drawn.
 */
import { type ComponentProps, useMemo } from 'react';
import { qirTokenAsset } from '~/lib/asset';
import { translate } from '~/translations';
import { Caption } from '../../atoms/Caption';
import { getBoxShadow } from '../../atoms/Elevation';
import { Flex } from '../../atoms/Flex';
import { Icon } from '../../atoms/Icon/Icon';
import { Picture } from '../../atoms/Picture';
import { WithKeyboardStatus } from '../../atoms/WithKeyboardStatus';
import { WithRipple } from '../../atoms/WithRipple';
import { innerFocusRing, pressable } from '../../focus';
import { safeAreaInsetBottom } from '../../mixins';
import { styled } from '../../styled';
import { colors } from '../../theme/colors';
import { elevationOffset8 } from '../../theme/elevationOffsets';
import { BOTTOM_BAR_SVG, BOTTOM_SVG_WIDTH, QIR_BUTTON_WIDTH } from './BottomNavigation.constants';
import { getTabs, type Tab, type TabPage } from './tabs';

/** How high the bar is, and what its pages leave free for it. */
export const NAVBAR_HEIGHT = '56px';

// It has no position: the picture and the button are placed within the footer that holds it.
const Bar = styled(Flex)`
  width: 100%;
  height: ${NAVBAR_HEIGHT};
`;

/**
 * Of the 72px, 7 lie below the inset and 65 above it. The level edge is drawn at 9, thus 56px up,
 * the height of the bar, and only the wave rises higher. Half the width is taken off the middle,
 * so a narrower screen cuts both sides equally.
 */
const Shape = styled.img`
  position: absolute;
  z-index: -1;
  bottom: calc(${safeAreaInsetBottom} - 7px);
  left: calc(50% - ${BOTTOM_SVG_WIDTH / 2}px);
  width: ${BOTTOM_SVG_WIDTH}px;
  max-width: none;
  height: 72px;
  filter: drop-shadow(0 -1px 2px ${colors.ink300});
`;

/**
 * Five slots fill the width. One holds the button, which leaves room for four tabs in all.
 */
const Slot = styled(Flex)`
  width: 20%;
  padding: 0 2px;
  height: ${NAVBAR_HEIGHT};
  cursor: pointer;
  &:focus-visible {
    ${innerFocusRing}
  }
  &[role='button']:active {
    opacity: 0.6;
  }
`;

const TabCaption = styled(Caption)`
  line-height: 1.1;
  text-align: center;
`;

/**
 * Its top is 12 + 48 = 60px above the inset, 5px under the crest of the wave.
 */
const QirButton = styled(WithRipple)`
  position: absolute;
  z-index: ${elevationOffset8};
  bottom: calc(${safeAreaInsetBottom} + 12px);
  left: calc(50% - ${QIR_BUTTON_WIDTH / 2}px);
  width: ${QIR_BUTTON_WIDTH}px;
  height: ${QIR_BUTTON_WIDTH}px;
  border-radius: ${QIR_BUTTON_WIDTH}px;
  background-color: ${colors.white};
  ${getBoxShadow(3)}
`;

const QirIconWrapper = styled(Flex)`
  width: 32px;
`;

type BottomNavigationProps = Omit<ComponentProps<typeof Bar>, 'children'> & {
  /** The page shown. On one that is no tab, none is active. */
  readonly active?: string;
  readonly isZorvaCrowdActive?: boolean;
  readonly keyboardVisible?: boolean;
  readonly onTabClick: (id: TabPage) => void;
  readonly goToQirOverviewPage: () => void;
};

/** The tabs at the foot of the main pages, around the button of the application's own token. */
export const BottomNavigation = WithKeyboardStatus(
  ({
    active,
    isZorvaCrowdActive = false,
    keyboardVisible = false,
    onTabClick,
    goToQirOverviewPage,
    ...others
  }: BottomNavigationProps) => {
    // Tabs are built again only when the flag changes. The hook has to stay above the early return
    // below, since React needs the same hooks in each render.
    const [left, right] = useMemo(() => getTabs(isZorvaCrowdActive), [isZorvaCrowdActive]);
    // Only the active tab shows its caption, so the label names the others for assistive
    // technology.
    const drawTab = ({ id, icon, caption, dataHook }: Tab) => {
      const isActive = id === active;
      return (
        <Slot
          key={id}
          justifyContent="center"
          alignItems="center"
          aria-label={translate(caption)}
          aria-current={isActive && 'page'}
          data-hook={dataHook}
          {...pressable(() => {
            // A press of the tab already shown is dropped, so `onTabClick` hears only of a change.
            if (!isActive) onTabClick(id);
          })}
        >
          <Icon icon={icon} color={isActive ? 'primary' : 'secondary600'} />
          {isActive && <TabCaption>{translate(caption)}</TabCaption>}
        </Slot>
      );
    };
    if (keyboardVisible) return null;
    // Picture and bar are siblings: the caller's properties reach the bar alone.
    return (
      <>
        <Shape src={BOTTOM_BAR_SVG} alt="" />
        <Bar direction="row" className="bottom-navigation" data-hook="bottom-navigation" {...others}>
          {left.map(drawTab)}
          <Slot>
            <QirButton rippleColor="ink200" centeredContents onClick={goToQirOverviewPage}>
              <QirIconWrapper className="qir-icon-wrapper">
                <Picture src={qirTokenAsset.img} alt="qir" width={32} height={32} />
              </QirIconWrapper>
            </QirButton>
          </Slot>
          {right.map(drawTab)}
        </Bar>
      </>
    );
  },
);
