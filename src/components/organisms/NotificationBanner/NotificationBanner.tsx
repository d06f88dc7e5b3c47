import { type ComponentProps, useEffect, useRef } from 'react';
import { Banner, type BannerProps } from '../../molecules/Banner';
import { styled } from '../../styled';
import { followContent, softHeight } from './softHeight';

const Room = styled.div`
  ${softHeight}
`;

/** As far from the edges as the cards of the lists below. */
const Box = styled.div`
  &:not(:empty) {
    padding: 8px 8px 0;
  }
`;

type NotificationBannerProps = Omit<ComponentProps<typeof Box>, 'children'> & {
  readonly notifications?: readonly BannerProps[];
};

/** What it tells comes and goes by itself: the cards below make room for it without a jump. */
export function NotificationBanner({ notifications = [], ...others }: NotificationBannerProps) {
  const room = useRef<HTMLDivElement>(null);
  useEffect(() => followContent(room.current!), []);
  return (
    <Room ref={room}>
      <Box {...others}>
        {notifications.map((notification) => (
          <Banner key={notification.content} backgroundColor="white" {...notification} />
        ))}
      </Box>
    </Room>
  );
}
