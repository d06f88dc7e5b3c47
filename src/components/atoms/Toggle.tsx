import type { ComponentProps, ReactNode } from 'react';
import { Flex } from './Flex';

type ToggleProps = Omit<ComponentProps<typeof Flex>, 'children'> & {
  readonly expression?: boolean;
  readonly truthy: ReactNode;
  readonly falsy: ReactNode;
};

/** Shows one of two contents. The other one stays mounted and keeps its state. */
export const Toggle = ({ expression = true, truthy, falsy, ...others }: ToggleProps) => (
  <Flex justifyContent="center" alignItems="center" {...others}>
    <div style={{ display: expression ? 'block' : 'none' }}>{truthy}</div>
    <div style={{ display: expression ? 'none' : 'block' }}>{falsy}</div>
  </Flex>
);
