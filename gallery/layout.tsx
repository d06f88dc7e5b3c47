/*
 * Demonstrates the components that place, cover, raise or replace other content. Plain bricks make
 * the effect of directions and alignments visible, and the values come from the lists that Flex
 * exports, so a new value shows up by itself. Only the overlay and the skeleton need state, which
 * Layout holds for both; the position box gets its number from the wrapper around it.
 */
import { useState } from 'react';
import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { Elevation } from '~/components/atoms/Elevation';
import { FeesContentLoader } from '~/components/atoms/FeesContentLoader';
import { directionValues, Flex, justifyContentValues } from '~/components/atoms/Flex';
import { Overlay } from '~/components/atoms/Overlay';
import { ON_SECONDARY, WithFadingTop } from '~/components/atoms/WithFadingTop';
import { WithScroll } from '~/components/atoms/WithScroll';
import { WithSkeleton } from '~/components/atoms/WithSkeleton';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { Exhibit } from './exhibits';

/**
 * An outline takes up no room, unlike a border, so the white line parts the bricks without adding
 * to their size.
 */
const Brick = styled.div`
  padding: 8px;
  background-color: ${colors.primary200};
  outline: 1px solid ${colors.white};
`;

/**
 * The same three elements are put into many Flex boxes. That is fine in React, since elements are
 * mere descriptions and keys have to differ only among siblings.
 */
const bricks = ['1', '2', '3'].map((name) => <Brick key={name}>{name}</Brick>);

/**
 * The number is optional, so the box shows 0 when it is rendered without one. Rounding hides the
 * fractions that scroll positions can have.
 */
const Position = ({ scrollTop }: { scrollTop?: number }) => (
  <Body data-hook="position">
    This box stands {Math.round(scrollTop ?? 0)} px above the top of the screen.
  </Body>
);
/**
 * Wrapped once, outside of any render. Wrapping inside Layout would create a new component type
 * each time, and React would then unmount the box and mount it afresh on every update.
 */
const WithPosition = WithScroll(Position);

export function Layout() {
  // One value for three cases: undefined is closed, 'dim' and 'solid' are open in one of two
  // looks. With two booleans a closed but solid overlay would be possible. A press on the open
  // overlay sets undefined, which turns off show and solid in the same render.
  const [overlay, setOverlay] = useState<'dim' | 'solid'>();
  // The button flips this both ways, so the change from skeleton to content can be seen again
  // without loading the page anew.
  const [loaded, setLoaded] = useState(false);
  return (
    <>
      <Exhibit name="Flex direction" inRow>
        {directionValues.map((direction) => (
          <Flex key={direction} direction={direction}>
            {bricks}
          </Flex>
        ))}
      </Exhibit>
      <Exhibit name="Flex justifyContent">
        {justifyContentValues.map((justifyContent) => (
          <Flex key={justifyContent} direction="row" justifyContent={justifyContent}>
            {bricks}
          </Flex>
        ))}
      </Exhibit>
      <Exhibit name="Elevation" inRow>
        {[0, 1, 2, 4, 8, 12, 16, 24].map((depth) => (
          <Elevation key={depth} depth={depth} style={{ width: 64, height: 64, margin: 8 }}>
            {depth}
          </Elevation>
        ))}
      </Exhibit>
      <Exhibit name="Overlay" inRow>
        <Button onClick={() => setOverlay('dim')}>Dim</Button>
        <Button onClick={() => setOverlay('solid')}>Solid</Button>
        <Overlay
          show={overlay !== undefined}
          solid={overlay === 'solid'}
          justifyContent="center"
          alignItems="center"
          onClick={() => setOverlay(undefined)}
        >
          <Body color="white">Press to close</Body>
        </Overlay>
      </Exhibit>
      <Exhibit name="WithFadingTop">
        <div>
          <Body mt="0">{'What runs out under the buttons. '.repeat(9)}</Body>
          <WithFadingTop>
            <Button block>First</Button>
            <Button block variant="outline">
              Second
            </Button>
          </WithFadingTop>
        </div>
      </Exhibit>
      <Exhibit name="WithFadingTop on secondary" isDark>
        <div>
          <Body color="white" mt="0">
            {'What runs out under the button. '.repeat(7)}
          </Body>
          <WithFadingTop variant={ON_SECONDARY} gradientHeight={40}>
            <Button block variant="white">
              Go on
            </Button>
          </WithFadingTop>
        </div>
      </Exhibit>
      <Exhibit name="WithScroll">
        <WithPosition />
      </Exhibit>
      <Exhibit name="WithSkeleton">
        <Button onClick={() => setLoaded(!loaded)}>{loaded ? 'Load again' : 'Finish loading'}</Button>
        <div style={{ overflow: 'hidden' }}>
          <WithSkeleton loaded={loaded} fallback={<FeesContentLoader />}>
            <Body>The page has loaded.</Body>
          </WithSkeleton>
        </div>
      </Exhibit>
    </>
  );
}
