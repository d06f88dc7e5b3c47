/*
 * Sets out the app bar and the icon button in fixed samples that can be compared side by side.
 * Nothing here keeps state: the groups are framed by Exhibit, and the icons that take a click
 * share a handler that does nothing. The icon objects at the top are reused across the samples, so
 * an edit to one of them shows in several bars at once.
 */
import { AppBar } from '~/components/molecules/AppBar';
import { IconButton } from '~/components/molecules/IconButton';
import { Exhibit } from './exhibits';

const ignore = () => {};
/**
 * The const assertion keeps the icon as the literal 'chevron_left' instead of widening it to
 * string, and makes the object readonly. The samples that need an iconColor therefore spread it
 * into a new object and leave this one as it is for the other bars.
 */
const back = { icon: 'chevron_left', onClick: ignore } as const;
const close = { icon: 'close', onClick: ignore } as const;
/**
 * 33 characters, used with titleNoWrap and without it, so that both settings are seen with the
 * same text.
 */
const LONG = 'Wrapped Ether of a very long name';

export const Bars = () => (
  <>
    <Exhibit name="AppBar">
      <AppBar
        title="Transfer"
        subtitle="From Personal wallet"
        leftIcons={[{ icon: 'tune' }]}
        rightIcons={[close]}
      />
      <AppBar leftIcons={[back]} rightIcons={[{ icon: 'add', onClick: ignore }, close]} data-hook="app-bar">
        Address Book
      </AppBar>
      <AppBar leftIcons={[back]} rightIcons={[{ children: 'Skip', variant: 'transparent' }]}>
        {LONG}
      </AppBar>
      <AppBar leftIcons={[back]} rightIcons={[{ children: 'Пропустить', variant: 'transparent' }]}>
        Проверка резервной копии
      </AppBar>
      <AppBar title={LONG} titleNoWrap rightIcons={[close]} />
      <AppBar leftIcons={[back]} titleNoWrap depth={8}>
        {LONG}
      </AppBar>
      <AppBar leftIcons={null} rightIcons={null} title="Without buttons, the title has the whole width" />
      <AppBar />
    </Exhibit>
    <Exhibit name="AppBar variants">
      <AppBar variant="primary" title="primary" leftIcons={[back]} />
      <AppBar variant="white" title="white" leftIcons={[{ ...back, iconColor: 'ink800' }]} depth={2} />
      <AppBar variant="transparent" title="transparent" leftIcons={[{ ...back, iconColor: 'ink800' }]} />
    </Exhibit>
    <Exhibit name="AppBar on dark" isDark>
      <AppBar variant="transparentOnDark" title="transparentOnDark" leftIcons={[back]} />
    </Exhibit>
    <Exhibit name="IconButton" inRow>
      <IconButton icon="send">Send</IconButton>
      <IconButton icon="chevron_right" right variant="secondary">
        Go on
      </IconButton>
      <IconButton icon="fingerprint" variant="outline" iconColor="primary" />
      <IconButton icon="fingerprint" block>
        Unlock with fingerprint
      </IconButton>
      <IconButton icon="fingerprint" block disabled>
        Войти по отпечатку пальца
      </IconButton>
    </Exhibit>
  </>
);
