import type { ComponentProps } from 'react';
import { Banner, type BannerProps } from '../../molecules/Banner';

type NotificationBannerProps = Omit<ComponentProps<'div'>, 'children'> & {
  readonly notifications?: readonly BannerProps[];
};

export const NotificationBanner = ({ notifications = [], ...others }: NotificationBannerProps) => (
  <div {...others}>
    {notifications.map((notification) => (
      <Banner key={notification.content} backgroundColor="white" {...notification} />
    ))}
  </div>
);
