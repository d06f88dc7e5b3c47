/*
 * Turns a list of banner records into slides of an endless carousel. For each record,
 * `getBannerComponent` picks the component that draws it by its `template`, and the slide around
 * it gives the shared shape and background. An empty or absent list renders nothing, not even the
 * padded box.
 */
import type { ComponentProps } from 'react';
import { WithRipple } from '../../atoms/WithRipple';
import type { BannerShape } from '../../shapes';
import { styled } from '../../styled';
import { colors } from '../../theme/colors';
import { corners } from '../../theme/corners';
import { Carousel } from '../Carousel/Carousel';
import { getBannerComponent } from './bannerUtils';

/** In pixels. */
const SIBLING_VISIBLE_SIZE = 24;
/**
 * Used twice: between the slides, and as the padding above and below them.
 */
const GUTTER = 8;

const Box = styled.div`
  width: 100%;
  padding: ${GUTTER}px 0;
  background-color: ${colors.secondary700};
`;

const Slide = styled(WithRipple)`
  min-height: 74px;
  border-radius: ${corners.card};
  background-color: ${colors.secondary};
`;

type BannerCarouselProps = Omit<ComponentProps<typeof Box>, 'children'> & {
  readonly banners?: readonly BannerShape[];
  readonly autoPlay?: boolean;
};

/** The remote banners, going round. Without any, there is nothing. */
export const BannerCarousel = ({ banners = [], autoPlay = false, ...others }: BannerCarouselProps) =>
  banners.length > 0 && (
    <Box {...others}>
      <Carousel siblingVisibleSize={SIBLING_VISIBLE_SIZE} gutter={GUTTER} autoPlay={autoPlay} infinite>
        {banners.map((banner) => {
          // Capitalised because JSX would take a lower-case name for an HTML tag.
          const Template = getBannerComponent(banner.template);
          return (
            <Slide key={banner.id}>
              <Template banner={banner} />
            </Slide>
          );
        })}
      </Carousel>
    </Box>
  );
