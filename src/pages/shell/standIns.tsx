import type { ComponentType, ReactNode } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { mode } from '~/environment';
import type { PageName } from '~/store/navigator/pageProps';

type Frame = ComponentType<{ readonly children: ReactNode }>;

/** While developing, it tells which page will come. */
const standInFor = <Name extends PageName>(names: readonly Name[], Frame: Frame) =>
  Object.fromEntries(
    names.map((name) => [name, () => <Frame>{mode === 'development' && <Flex ma={16}>{name}</Flex>}</Frame>]),
  ) as Readonly<Record<Name, () => ReactNode>>;

/** The pages that are still to be built. Whoever builds one takes its name away here: no name is ever added. */
export const standIns = {
  ...standInFor(['FIAT_PURCHASE', 'FIAT_PURCHASE_DETAILS_PAGE', 'PURCHASE_TOS'], FlexTemplate),
};
