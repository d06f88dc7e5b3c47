import type { ComponentType } from 'react';
import { Flex } from './Flex';

/** Keeps what a component shows out of usage recordings: the recorder leaves out elements of this class. */
export const WithNoAnalytics =
  <Props extends object>(BaseComponent: ComponentType<Props>) =>
  (props: Props) => (
    <Flex flex="1 0 auto" className="fs-hide">
      <BaseComponent {...props} />
    </Flex>
  );
