/*
 * Follows the push tags of one sandbox phone and its settings at the notification service, from a
 * start without a wallet to the deletion of that wallet. The tags outlive each store, so a
 * restarted workflow finds what the former one left and has to work from that.
 */
import { order } from '../../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { expect, test, vi } from 'vitest';
import { listTags } from '~/api/push';
import { environment } from '~/environment';
import { ETHEREUM } from '~/lib/asset';
import { vault } from '~/wallet/vault';
import { onPhone } from '../../../../sandbox/devices/inNode';
import { appReady } from '../../core/actions';
import { startStore } from '../../forTests';
import {
  setEthereumNotifications,
  setOfferingAirdrop,
  setOfferingNotifications,
} from '../../preferences/actions';
import { getAddress } from '../../wallets/selectors';
import pushTagsWorkflow from './workflow';

test('the push service knows the wallet until it is deleted, and what the user wants to hear of', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const phone = await onPhone();
  const { dispatch, open, read } = startStore(pushTagsWorkflow);
  // Waits until exactly these tags have been sent since the last call, then empties the record for
  // the next one. The sent tags are sorted, so `expected` has to be in alphabetical order,
  // whatever order they went out in.
  const expectSent = async (expected: readonly (readonly [string, unknown])[]) => {
    const sent = () => phone.asked.flatMap(([name, ...tag]) => (name === 'push.sendTag' ? [tag] : []));
    await vi.waitFor(() => expect(sent().sort()).toEqual(expected));
    phone.asked.length = 0;
  };
  const settings = async () => {
    const url = `${environment.notificationsApiUrl}/notifications/api/v1/users/sandbox-phone/settings`;
    return (await (await fetch(url)).json()).data;
  };

  dispatch(appReady({ current: '2.9.1', previous: '2.9.1' }));
  await expectSent([
    ['airdrop', false],
    ['ico', true],
  ]);
  // A new wallet sends the `ico` tag again, since that step does not compare it with the known
  // tags. `airdrop` waits for a start or a change of its own.
  await open();
  const address = read(getAddress(ETHEREUM));
  await expectSent([
    ['address', address],
    ['ico', true],
    ['incomingTransactions', true],
    ['outgoingTransactions', true],
  ]);
  await vi.waitFor(async () =>
    expect(await settings()).toEqual({ incomingTransactions: true, outgoingTransactions: true, address }),
  );

  // Of two choices in quick succession the last one counts, and only what changed is sent.
  dispatch(setEthereumNotifications({ incomingTransactions: false, outgoingTransactions: true }));
  dispatch(setEthereumNotifications({ incomingTransactions: true, outgoingTransactions: false }));
  await expectSent([['outgoingTransactions', false]]);
  await vi.waitFor(async () => expect(await settings()).toMatchObject({ outgoingTransactions: false }));
  // The phone already has `airdrop` as false, so nothing is sent for it, while `ico` goes out
  // although it is true already.
  dispatch(setOfferingAirdrop(false));
  dispatch(setOfferingNotifications(true));
  await expectSent([['ico', true]]);
  expect(await listTags()).toEqual({
    address,
    airdrop: false,
    ico: true,
    incomingTransactions: true,
    outgoingTransactions: false,
  });

  // The wallet is deleted while nobody answers. The next start that finds somebody makes up for it.
  await vault.clear();
  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/notifications' });
  const restart = () =>
    startStore(pushTagsWorkflow).dispatch(appReady({ current: '2.9.1', previous: '2.9.1' }));
  restart();
  // The logged error shows that the attempt is over. Only then does the address tag below prove
  // that a failed request keeps it for the next start.
  await vi.waitFor(() =>
    expect(console.error).toHaveBeenCalledWith('The push service was not told', expect.anything()),
  );
  expect(await listTags()).toMatchObject({ address });
  await order('DELETE', '/faults');
  restart();
  await vi.waitFor(async () => expect(await listTags()).not.toHaveProperty('address'));
  // No waiting is needed: the tag is removed only after the service has accepted the settings. The
  // service keeps the address, with both notifications off.
  expect(await settings()).toEqual({ incomingTransactions: false, outgoingTransactions: false, address });
});
