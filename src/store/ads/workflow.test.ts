/*
 * Runs the saga and the reducer in a real store against a backend whose collection is driven by
 * hand. Stored banners come back first, then a sign-in starts the subscription, and the test
 * pushes the snapshots in.
 */
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { expect, test, vi } from 'vitest';
import type { CollectionSnapshot, HostedBackend } from '~/api/hosted/face';
import { rehydrate } from '../core/actions';
import { combine } from '../shared/combine';
import type { Dispatch } from '../shared/requests';
import { updateAuthSuccess } from '../user/actions';
import reducer from './reducer';
import workflow from './workflow';

test('the banners of the last run stay until new ones come, and no broken one is among them', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const broken = { template: 'countdown', content: 'Soon' };
  const ordinary = { id: 'ordinary', content: '' };
  // Does nothing until the saga subscribes, then holds the callback that takes snapshots.
  let publish: (snapshot: CollectionSnapshot) => void = () => {};
  const ads = {
    onSnapshot(next: typeof publish) {
      publish = next;
      return () => {};
    },
  };
  const workflows = createSagaMiddleware();
  const { dispatch, getState } = createStore(combine({ ads: reducer }), applyMiddleware(workflows));
  const hostedBackend = { collection: () => ads } as unknown as HostedBackend;
  workflows.run(workflow, { dispatch: dispatch as Dispatch, hostedBackend });

  dispatch(rehydrate({ ads: { banners: [{ id: 'old', ...broken }, ordinary] } }, '2.9.1'));
  dispatch(updateAuthSuccess({ uid: '7' }));
  expect(getState().ads.banners).toEqual([ordinary]);

  // The document's id wins over the `other` in its fields; a document without fields yields no
  // banner.
  const documents = { new: { id: 'other', content: 'New' }, broken, empty: undefined };
  const docs = Object.entries(documents).map(([id, fields]) => ({ id, data: () => fields }));
  publish({ docs });
  expect(getState().ads.banners).toEqual([{ id: 'new', content: 'New' }]);
  // Equal banners arrive in a new array, yet the state must stay the same object.
  const before = getState();
  publish({ docs });
  expect(getState()).toBe(before);
});
