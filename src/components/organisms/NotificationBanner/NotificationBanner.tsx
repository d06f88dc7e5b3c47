import type { ComponentProps } from 'react';
import { Banner, type BannerProps } from '../../molecules/Banner';
import { styled } from '../../styled';

/** As far from the edges as the cards of the lists below. */
const Box = styled.div`
  &:not(:empty) {
    padding: 8px 8px 0;
  }
`;

type NotificationBannerProps = Omit<ComponentProps<typeof Box>, 'children'> & {
  readonly notifications?: readonly BannerProps[];
};

export const NotificationBanner = ({ notifications = [], ...others }: NotificationBannerProps) => (
  <Box {...others}>
    {notifications.map((notification) => (
      <Banner key={notification.content} backgroundColor="white" {...notification} />
    ))}
  </Box>
);
