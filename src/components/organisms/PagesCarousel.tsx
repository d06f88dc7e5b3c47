/*
 * Shows one page of an explanation at a time: a progress ring with the page's icon, a swipeable
 * title and text, and a row of dots. Ring, icon, carousel and dots all follow `index`, which the
 * parent owns; a swipe is only reported through `onPageChange`, so the parent has to pass the new
 * index back. A single page gets no dots and no live announcements.
 */
import type { ComponentProps, ReactNode } from 'react';
import { zoomIn } from '../animations';
import { Body } from '../atoms/Body';
import { Flex } from '../atoms/Flex';
import { Heading } from '../atoms/Heading';
import { Icon, type IconReference } from '../atoms/Icon/Icon';
import { Carousel } from '../molecules/Carousel/Carousel';
import { CircularProgressBar } from '../molecules/CircularProgressBar';
import { styled } from '../styled';
import { easings } from '../theme/easings';

const ICON_SIZE = '48px';
const ANIMATION_DURATION = '0.6s';
const DOT_WIDTH = '12px';

const Column = styled(Flex)`
  width: 100%;
  height: 100%;
  cursor: pointer;
`;

const Progress = styled(CircularProgressBar)`
  width: 112px;
  height: 112px;
`;

/**
 * All icons stay mounted and only `display` changes. A CSS animation starts anew when an element
 * leaves `display: none`, so each icon zooms in whenever its page is reached. Hiding by opacity
 * instead would play it just once.
 */
const PageIcon = styled(Icon)`
  width: ${ICON_SIZE};
  height: ${ICON_SIZE};
  animation: ${zoomIn} ${ANIMATION_DURATION} ${easings.easeOutQuint};
`;

const Page = styled(Flex)`
  padding: 0 16px;
  text-align: center;
  user-select: none;
`;

const Title = styled(Heading)`
  margin: 0 0 16px;
`;

/**
 * Rendered as a div, because `text` may be any node, paragraphs included, and a paragraph cannot
 * hold another.
 */
const Text = styled(Body)`
  margin: 0;
  & > p {
    margin: 0;
  }
`;

const Dot = styled(Icon)`
  width: ${DOT_WIDTH};
  height: ${DOT_WIDTH};
`;

type PagesCarouselProps = ComponentProps<typeof Column> & {
  /**
   * Counts from zero. The ring shows the share of pages reached, the current one included: with
   * three pages, index 0 gives 33.3 and index 2 gives 100.
   */
  readonly index: number;
  /** Their titles tell them apart. */
  readonly pages: readonly {
    readonly icon: IconReference;
    readonly title: string;
    readonly text: ReactNode;
  }[];
  /** Told when the user has swiped to another page. */
  readonly onPageChange?: (index: number) => void;
};

/** Explains something in steps, on a dark page. The children stand below, between the texts and the dots. */
export const PagesCarousel = ({ index, pages, onPageChange, children, ...others }: PagesCarouselProps) => (
  <Column {...others}>
    <Flex flex="1 1 auto" justifyContent="center" aria-live={pages.length > 1 ? 'polite' : undefined}>
      <Flex alignItems="center" mb={32}>
        <Progress percentage={progressOf(index, pages.length)} strokeColor="white" bgColor="white">
          {pages.map(({ icon, title }, position) => (
            <PageIcon key={title} icon={icon} style={{ display: position === index ? 'block' : 'none' }} />
          ))}
        </Progress>
      </Flex>
      <Carousel index={index} onPostChange={({ activeIndex }) => onPageChange?.(activeIndex)}>
        {pages.map(({ title, text }) => (
          <Page key={title} justifyContent="center">
            <Title level={6} color="white">
              {title}
            </Title>
            <Text as="div" color="secondary400">
              {text}
            </Text>
          </Page>
        ))}
      </Carousel>
    </Flex>
    <Flex flex="none" my={16}>
      {children}
      {pages.length > 1 && (
        <Flex direction="row" justifyContent="center">
          {pages.map(({ title }, position) => (
            <Dot key={title} icon="dot" mx={4} style={{ opacity: position === index ? 1 : 0.5 }} />
          ))}
        </Flex>
      )}
    </Flex>
  </Column>
);

/** In hundredths, with one decimal. */
const progressOf = (index: number, pageCount: number): number =>
  Math.round((1000 / pageCount) * (index + 1)) / 10;
