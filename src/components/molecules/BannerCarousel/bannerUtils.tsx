import type { ComponentType } from 'react';
import { lookUp } from '~/lib/ownKey';
import { asIcon } from '../../atoms/Icon/Icon';
import type { BannerShape } from '../../shapes';
import { CountDownBanner } from '../CountDownBanner';
import { DefaultBanner } from './DefaultBanner';

type Template = ComponentType<{ readonly banner: BannerShape }>;

/** Hands on what a countdown shows and nothing else: the record comes from outside. */
const CountDownBannerAdapter: Template = ({
  banner: { content, endTime, leadingIcon, fromColor, toColor, onClick },
}) => (
  <CountDownBanner
    content={content}
    endTime={(endTime?.seconds ?? 0) * 1000}
    icon={leadingIcon ? asIcon(leadingIcon) : undefined}
    fromColor={fromColor}
    toColor={toColor}
    onClick={onClick}
  />
);

const TEMPLATES = { default: DefaultBanner, countdown: CountDownBannerAdapter };

/** An unknown template is an ordinary one. */
export const getBannerComponent = (template?: string): Template =>
  lookUp(TEMPLATES, template) ?? DefaultBanner;
