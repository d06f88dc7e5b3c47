import type { ComponentProps } from 'react';
import { InAppWebPage } from '../web/InAppWebPage';

/** What the maker tells about fees and upgrades, with the shape of a text until it has come. */
export const ExchangeFeesInfoPage = (props: ComponentProps<typeof InAppWebPage>) => (
  <InAppWebPage skeleton="text" {...props} />
);
