import { type ComponentType, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Flex } from '~/components/atoms/Flex';
import { useLayer } from '~/components/hooks/useLayer';
import { ternary } from '~/components/mixins';
import { styled } from '~/components/styled';
import { kebabCase } from '~/lib/kebabCase';
import { isKeyOf } from '~/lib/ownKey';
import { resetPageStack } from '~/store/navigator/actions';
import { type Page, pageProps } from '~/store/navigator/pageProps';
import { isDialogOnScreen } from '~/store/notifications/selectors';
import { OfflineAlert } from './OfflineAlert';
import type { PagesMap } from './pagesMap';
import { scrollColumn } from './scrollColumn';

const PageBox = styled(Flex)<{ readonly isCovered: boolean }>`
  height: 100vh;
  /* What a dialog covers is out of reach for the keyboard too. */
  visibility: ${ternary('isCovered', 'hidden', 'visible')};
`;

type NavigatorProps = {
  /** The stack: the page shown is the last one. */
  readonly pages: readonly Page[];
  readonly pagesMap: PagesMap;
  readonly isOnline?: boolean;
};

const FALLBACK = { name: 'YOUR_ASSETS', key: 'YourAssets' } as const;

/** Shows the top page and nothing of the others. The wallet page takes the place of one that is missing or unknown. */
export function Navigator({ pages, pagesMap, isOnline = true }: NavigatorProps) {
  const dispatch = useDispatch();
  const isCovered = useSelector(isDialogOnScreen);
  const top = pages.at(-1);
  const page = top && isKeyOf(pagesMap, top.name) ? top : FALLBACK;
  useEffect(() => {
    if (page !== top) dispatch(resetPageStack([...pages.slice(0, -1), FALLBACK]));
  }, [page, top, pages, dispatch]);

  const box = useLayer('page', page.name);
  const Screen = pagesMap[page.name as keyof PagesMap] as ComponentType;
  return (
    <PageBox
      key={page.name}
      ref={box}
      isCovered={isCovered}
      data-hook={`${kebabCase(page.name)}-page-wrapper`}
      onWheel={scrollColumn}
    >
      {!isOnline && <OfflineAlert />}
      <Screen {...declaredProps(page)} />
    </PageBox>
  );
}

/** Props that remote content adds could take the place of what a page reads from the store. */
const declaredProps = ({ name, props = {} }: Page): object =>
  Object.fromEntries(Object.entries(props).filter(([prop]) => isKeyOf(pageProps[name], prop)));
