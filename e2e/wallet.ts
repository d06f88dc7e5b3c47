import { setTimeout as sleep } from 'node:timers/promises';
import type { Page, Request } from 'playwright-core';
import { expect } from 'vitest';
import type { Blockchain } from '~/lib/asset';
import type { RootState } from '~/store/reducer';
import type { Action } from '~/store/shared/actions';
import { createVault } from '~/store/vault/actions';
import { initWallet, pauseWallet } from '~/store/wallets/actions';
import { getAddress } from '~/store/wallets/selectors';
import { order, PAGES } from './browser';

export const PASSWORD = 'correct horse';

/**
 * Walks in as a newcomer does, up to the wallet page of a new wallet. From there on the journey uses the pages; the store
 * is there to look into. The query may name the device around it, as "?device=phone".
 */
export async function enterWallet(page: Page, query = '') {
  const press = (hook: string) => page.locator(`[data-hook="${hook}"]`).click();
  const type = (hook: string) => page.locator(`[data-hook="${hook}"] input`).fill(PASSWORD);
  await page.clock.install();
  await page.goto(`${PAGES}/store.html${query}`);
  await press('create-new-wallet-button');
  await press('agree-go-next-button');
  await type('create-password-field');
  await type('confirm-password-field');
  await press('create-button');
  await press('backup-prompt-close-btn');
  // Whether the use of the application may be recorded.
  await press('dialog-safe-button');
  return walletIn(page);
}

/**
 * Makes a wallet through the store, and leaves the pages where they are. The query may name the device around it, as
 * "?device=phone".
 */
export async function openWallet(page: Page, query = '') {
  await page.clock.install();
  await page.goto(`${PAGES}/store.html${query}`);
  await page.waitForFunction(() => store.getState().support.ready);
  const wallet = walletIn(page);
  await wallet.dispatch(createVault(PASSWORD, 'en-US'), initWallet(PASSWORD));
  return wallet;
}

/** What a journey does with an open wallet, whose clock runs as fast as the journey wants. */
function walletIn(page: Page) {
  const answered = watchRequests(page);
  /** The big numbers in it are texts. */
  const getState = async () =>
    JSON.parse(await page.evaluate(() => JSON.stringify(store.getState()))) as RootState;
  const dispatch = (...actions: Action[]) =>
    page.evaluate(async (actions) => {
      for (const action of actions) await store.dispatch(action);
    }, actions);
  return {
    page,
    getState,
    dispatch,
    /** Dispatches a request and gives what answers it. The big numbers in it are texts, and may come back as such. */
    ask: async <Answer>(request: Action): Promise<Answer> => {
      const ask = async (request: Action) =>
        JSON.stringify((await store.dispatch(revive(request) as Action)) ?? null);
      return JSON.parse(await page.evaluate(ask, request));
    },
    /**
     * The application lies in the background for so many seconds. While the phone sleeps, nothing goes on: what was about to
     * happen happens when it is back.
     */
    async leaveFor(seconds: number, isAsleep = false) {
      const tell = (event: string) =>
        page.evaluate((event) => void document.dispatchEvent(new Event(event)), event);
      await tell('pause');
      if (isAsleep) await page.clock.setSystemTime((await page.evaluate(() => Date.now())) + seconds * 1000);
      else await page.clock.fastForward(seconds * 1000);
      await tell('resume');
    },
    /** Ends the application once it has stored its state, and starts it again. */
    async restart() {
      await dispatch(pauseWallet());
      await page.clock.fastForward(5000);
      await page.reload();
      await page.waitForFunction(() => store.getState().support.ready);
      await dispatch(initWallet());
    },
    async fund(chain: Blockchain, amount: string, token?: string) {
      await order('POST', '/fund', { chain, address: getAddress(chain)(await getState()), amount, token });
    },
    /** Lets time pass, a second for a moment, until the state is what it should be. */
    async expectSoon(read: (state: RootState) => unknown, expected: unknown) {
      for (let seconds = 0; seconds < 120; seconds += 1) {
        try {
          return expect(read(await getState())).toEqual(expected);
        } catch {
          await page.clock.fastForward(1000);
          await sleep(20);
          await answered();
        }
      }
      expect(read(await getState())).toEqual(expected);
    },
  };
}

/**
 * The page gives a request up after some seconds of its own clock, which runs fast: it waits until the services have
 * answered, however busy the machine is.
 */
function watchRequests(page: Page): () => Promise<void> {
  const pending = new Map<Request, number>();
  page.on('request', (request) => pending.set(request, Date.now()));
  for (const event of ['requestfinished', 'requestfailed'] as const)
    page.on(event as 'requestfinished', (request) => pending.delete(request));
  // Those that go on for longer are streams, or meet a service that is to be silent.
  const isAwaited = (since: number) => Date.now() - since < 3000;
  return async () => {
    while ([...pending.values()].some(isAwaited)) await sleep(10);
  };
}
