/*
 * Renders components that slide, swipe or show progress, each in its own Exhibit. Reporting and
 * Pages own the index of their carousel: a swipe reports the new index through a callback, a
 * button sets it directly, and either way it returns as a prop. The banners come from one list
 * that is sliced to get shorter carousels. The small styled boxes give the slides a size to move
 * within.
 */
import { useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { Icon } from '~/components/atoms/Icon/Icon';
import { BannerCarousel } from '~/components/molecules/BannerCarousel/BannerCarousel';
import { Carousel } from '~/components/molecules/Carousel/Carousel';
import { CircularProgressBar } from '~/components/molecules/CircularProgressBar';
import { LaxContainer } from '~/components/molecules/LaxContainer';
import { UnlockCountdown } from '~/components/molecules/UnlockCountdown';
import { WithSwipe } from '~/components/molecules/WithSwipe';
import { PagesCarousel } from '~/components/organisms/PagesCarousel';
import type { BannerShape } from '~/components/shapes';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { now } from '~/native/clock';
import { Exhibit } from './exhibits';

const ignore = () => {};

/**
 * The `{null}` in the second Carousel keeps the place of a card that is not rendered, as a
 * condition that fails would. `slice(0, 2)` leaves the banners 'sale' and 'kyc', `slice(2, 3)`
 * leaves 'icon' alone, and the last BannerCarousel gets no list at all.
 */
export const Slides = () => (
  <>
    <Exhibit name="Carousel">
      <Reporting />
    </Exhibit>
    <Exhibit name="Carousel of two cards">
      <Carousel siblingVisibleSize={12}>
        <UnlockCountdown variant="warning" text="250 QIR" countdownText="12 days left" percentage={60} />
        <UnlockCountdown text="1,000 QIR" countdownText="3 hours left" percentage={95} />
      </Carousel>
      <Carousel siblingVisibleSize={12}>
        <UnlockCountdown text="Alone, as the other card is not shown" countdownText="3 hours left" />
        {null}
      </Carousel>
    </Exhibit>
    <Exhibit name="PagesCarousel" isDark>
      <Pages />
    </Exhibit>
    <Exhibit name="CircularProgressBar" inRow>
      <Ring percentage={66.7} strokeWidth={4} strokeColor="primary" trailColor="secondary100" />
      <Ring percentage={12} strokeWidth={4} strokeColor="danger" trailColor="secondary100" />
      <Ring percentage={100} strokeWidth={0} bgColor="success" />
    </Exhibit>
    <Exhibit name="BannerCarousel">
      <Wide>
        <BannerCarousel banners={BANNERS} autoPlay data-hook="banners" />
        <BannerCarousel banners={BANNERS.slice(0, 2)} data-hook="two-banners" />
        <BannerCarousel banners={BANNERS.slice(2, 3)} />
      </Wide>
      <BannerCarousel />
    </Exhibit>
    <Exhibit name="WithSwipe">
      <Row data-hook="row">
        <WithSwipe>
          <Front justifyContent="center">Swipe to the left to cancel the order</Front>
        </WithSwipe>
        <Behind justifyContent="center" alignItems="flex-end">
          <Button variant="danger">Cancel</Button>
        </Behind>
      </Row>
    </Exhibit>
    <Exhibit name="LaxContainer">
      <LaxContainer data-scroll-opacity="0 1, 23 0 | loop=200" data-scroll-scale="0 1, 23 0 | loop=200">
        Goes as the box of `useScrollAnimation` scrolls
      </LaxContainer>
    </Exhibit>
  </>
);

const Slide = styled(Flex)`
  height: 64px;
  background-color: ${colors.primary200};
`;

/**
 * Shows that the index can be moved from both sides, by the carousel and by the button.
 */
function Reporting() {
  // The button goes two further and wraps around: 0 leads to 2, 1 to 0, and 2 to 1. The 3 in that
  // sum is the number of slides, so it must change along with the list of names.
  const [index, setIndex] = useState(0);
  const [reports, setReports] = useState('');
  return (
    <>
      <Carousel
        index={index}
        siblingVisibleSize={24}
        onPostChange={({ activeIndex }) => {
          // Keeps the index here level with the carousel. Without it the button would count from
          // the slide that was last set here, not from the one in view.
          setIndex(activeIndex);
          // Appends to a log with a space before each entry: moving to the second slide and then
          // the third gives " 1 2". The button does not write to it.
          setReports(`${reports} ${activeIndex}`);
        }}
      >
        {['First', 'Second', 'Third'].map((name) => (
          <Slide key={name} justifyContent="center" alignItems="center">
            {name}
          </Slide>
        ))}
      </Carousel>
      <Button onClick={() => setIndex((index + 2) % 3)}>Two further</Button>
      <div data-hook="carousel-reports">Brought by the user:{reports}</div>
    </>
  );
}

/**
 * `as const` keeps each icon as a literal such as 'save'; otherwise it would widen to string and
 * no longer match a union of icon names. Pages takes the length from here, so a page can be added
 * without other changes.
 */
const PAGES = [
  {
    icon: 'save',
    title: 'Write down your recovery phrase',
    text: 'Twelve words open your wallet on any device.',
  },
  {
    icon: 'incognito',
    title: 'Nobody else may see it',
    text: 'Who has the words has the money. No one at Zorva ever asks for them, neither by mail nor on the phone.',
  },
  { icon: 'cloud_off', title: 'Keep it offline', text: 'On paper, in a safe place.' },
] as const;

function Pages() {
  // Set by the carousel and by Next alike. Next wraps with the remainder: from the last page, (2 +
  // 1) % 3 is 0.
  const [index, setIndex] = useState(0);
  return (
    <div style={{ height: 480 }}>
      <PagesCarousel index={index} pages={PAGES} onPageChange={setIndex} data-hook="pages">
        <Flex mx={16} mb={16}>
          <Button onClick={() => setIndex((index + 1) % PAGES.length)}>Next</Button>
        </Flex>
      </PagesCarousel>
    </div>
  );
}

/**
 * The order matters here: the props are spread after `style`, so a caller's style replaces the
 * size of 44 by 44 as a whole instead of merging with it. The Icon wins over any `children` in the
 * props.
 */
const Ring = (props: React.ComponentProps<typeof CircularProgressBar>) => (
  <CircularProgressBar style={{ width: 44, height: 44 }} {...props}>
    <Icon icon="baseline-arrow_right_alt" color="ink" />
  </CircularProgressBar>
);

/**
 * Seconds in a day, the unit that `endTime.seconds` is given in.
 */
const DAYS = 86_400;

/**
 * The end of 'sale' is worked out once, when the module loads, so the countdown starts afresh with
 * each load: 7 * 86_400 + 12_345 is 617_145 seconds, or 7 days, 3 hours, 25 minutes and 45
 * seconds. The division by 1000 turns milliseconds into seconds. 'over' ends at second 0, long
 * past, and its `toColor` is not a valid CSS colour. 'text' has just the two fields that all
 * entries share.
 */
const BANNERS: readonly BannerShape[] = [
  {
    id: 'sale',
    template: 'countdown',
    content: 'The sale of QIR ends in',
    leadingIcon: 'access_time',
    endTime: { seconds: now() / 1000 + 7 * DAYS + 12_345 },
    onClick: ignore,
  },
  {
    id: 'kyc',
    content: 'Verify your identity and buy QIR with your card, in a minute or two',
    leadingImg: 'asset:qir.svg',
    trailingNode: <Icon icon="chevron_right" />,
    onClick: ignore,
  },
  { id: 'icon', template: 'unknown', content: 'An icon and a short text', leadingIcon: 'whatshot' },
  {
    id: 'over',
    template: 'countdown',
    content: 'Long over, in colours of its own',
    endTime: { seconds: 0 },
    fromColor: 'tomato',
    toColor: 'no colour; background: url(https://example.org)',
  },
  { id: 'text', content: 'A text alone' },
];

/** As wide as on a page. */
const Wide = styled(Flex)`
  gap: 12px;
  width: min(100vw, 390px);
  margin: 0 -33px;
`;

/**
 * Clips whatever is moved past its edges, so a swiped front does not stick out of the row.
 */
const Row = styled.div`
  position: relative;
  overflow: hidden;
`;

/**
 * Has the same height as Behind; change both together, or one will show beyond the other.
 */
const Front = styled(Flex)`
  height: 78px;
  padding: 0 16px;
  background-color: ${colors.primary100};
`;

const Behind = styled(Flex)`
  height: 78px;
`;
