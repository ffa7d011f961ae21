/*
 * Runs useApiFetch and useApiCall against the sandbox, mostly on a list of 30 subscribers that
 * beforeAll sets up. render() mounts the hook and hands out its store; a test changes the props
 * with rerender, waits with settled() or sent(), and compares the names with the server's order.
 * The number of requests matters as much as the result, since several tests are about what must
 * not be asked. Kept replies and the request log are cleared before each test, so that counts
 * begin at zero.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { autorun } from 'mobx';
import type { ContextType, PropsWithChildren } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import type { ApiFetchOptions, ApiFetchStore } from './ApiFetchStore';
import { useApiCall } from './useApiCall';
import { useApiFetch } from './useApiFetch';

interface Members {
  users: { username: string }[];
  'load-next'?: string;
}

/**
 * Merging adds the users of a page to those already there, which is why the lists below grow from
 * 12 to 24.
 */
const LIST: ApiFetchOptions<Members> = { dataField: 'users', updateStrategy: 'merge' };

const sandbox = sandboxFor('linus');
let path: string;
let names: string[];

beforeAll(async () => {
  await signIn('ada');
  const { members } = sandbox.state;
  const { guid } = members.register({
    username: 'star',
    email: 's@example.com',
    password: 'Star1!',
  });
  for (let number = 0; number < 30; number += 1) {
    const username = `fan${number}`;
    const fan = members.register({ username, email: `${username}@example.com`, password: 'Fan1!' });
    members.subscribe(fan.guid, guid, true);
  }
  path = `api/v1/subscribe/subscribers/${guid}`;
  // Taken in the sandbox's own order, so that slices are the expected pages: 0 to 12 is the first,
  // 12 to 24 the second.
  names = members.subscriptions.to(guid).map((fan) => members.get(fan).username);
});

beforeEach(() => {
  // Without this, a test that persists could begin with the reply kept by an earlier one.
  serviceLocator.storages.user?.clearAll();
  sandbox.requests.length = 0;
});

function render(options: ApiFetchOptions<Members> = {}, url = path) {
  // The options are spread last, so they win over LIST and over the params of the props.
  const hook = renderHook(
    (props: { params?: object; url?: string }) =>
      useApiFetch<Members>(props.url ?? url, { ...LIST, params: props.params, ...options }),
    { initialProps: { params: { limit: 12, offset: '' } } },
  );
  // The store is taken once and read after later renders, so the tests rely on the hook returning
  // the same one throughout.
  return { ...hook, store: hook.result.current };
}

const namesOf = ({ result }: ApiFetchStore<Members>) => result?.users.map((user) => user.username);
/**
 * Not loading is not enough, as that also holds before a request begins; there must be an answer
 * or an error as well.
 */
const settled = (store: ApiFetchStore<Members>) =>
  waitFor(() =>
    expect([store.loading, store.loaded || store.error !== null]).toEqual([false, true]),
  );
/**
 * Goes by the path alone: requests with any parameters count, those to other addresses do not.
 */
const sent = () => sandbox.requests.filter((request) => request.path === path).length;

test('pages follow each other until one is empty', async () => {
  const { store, rerender } = render();
  for (const length of [12, 24, 30]) {
    await waitFor(() => expect(namesOf(store)).toEqual(names.slice(0, length)));
    // When no further offset is named, 30 is asked for. Pages of 12, 12 and 6 names make three
    // requests, and the fourth comes back empty.
    rerender({ params: { limit: 12, offset: store.result!['load-next'] || '30' } });
  }
  await waitFor(() => expect(sent()).toBe(4));
  await settled(store);
  expect(namesOf(store)).toEqual(names);
  expect(store.result).not.toHaveProperty('load-next');
});

test('an answer that is no longer asked for is dropped', async () => {
  // Only the first request is slow, so its answer would arrive after that of the second.
  sandbox.faults.add({ path, delay: 200, times: 1 });
  const { store, rerender } = render();
  await waitFor(() => expect(sent()).toBe(1));
  const errors: unknown[] = [];
  // Notes the error at once and after each change, so even a brief error from the dropped request
  // would show up as a further entry.
  autorun(() => errors.push(store.error));
  rerender({ params: { limit: 5, offset: '12' } });
  await settled(store);
  expect(namesOf(store)).toEqual(names.slice(12, 17));
  // Outlasts the delay of 200 ms, so the old answer has had its chance to overwrite the new one.
  await new Promise((resolve) => setTimeout(resolve, 250));
  expect(namesOf(store)).toEqual(names.slice(12, 17));
  expect(errors).toEqual([null]);
});

test('a refresh leaves the first page alone, also when it has to be repeated', async () => {
  const { store, rerender } = render({ retry: 1, retryDelay: 10 });
  await settled(store);
  rerender({ params: { limit: 12, offset: '12' } });
  await waitFor(() => expect(store.result?.users).toHaveLength(24));

  sandbox.faults.add({ path, status: 500, times: 1 });
  const first = { limit: 12, offset: '' };
  await act(async () => {
    // The expectation is set up here but awaited only after the new render, so that the props
    // change while the refresh is still under way.
    const refresh = expect(store.refresh(first)).rejects.toThrow('Server error 500');
    // The list begins anew, so what it asks for changes as well.
    rerender({ params: first });
    expect(store.refreshing).toBe(true);
    await refresh;
  });
  // A failed refresh leaves the 24 names in place until its repetition succeeds.
  expect([store.refreshing, store.result?.users.length]).toEqual([false, 24]);
  await waitFor(() => expect(namesOf(store)).toEqual(names.slice(0, 12)));
  // The four are the first page, the second, the failed refresh and its repetition; the changed
  // props add no request of their own.
  expect([store.error, sent()]).toEqual([null, 4]);
});

// The number counts repetitions, not tries: 2 makes three requests, and without a number there is
// just the one.
test.each([
  [undefined, 1],
  [2, 3],
])('with retry %p a failing address is asked %i times', async (retry, times) => {
  sandbox.faults.add({ path, status: 500 });
  const { store } = render({ retry, retryDelay: 5 });
  await waitFor(() => expect(sent()).toBe(times));
  await settled(store);
  // At a delay of 5 ms, a try too many would have been sent by then.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([sent(), store.error]).toEqual([times, expect.objectContaining({ status: 500 })]);
});

test('a view that is gone asks no more', async () => {
  sandbox.faults.add({ path, status: 500, delay: 50 });
  // A retry of 0 sets no limit: the test waits for a third request, which a single try would not
  // reach.
  const { unmount } = render({ retry: 0, retryDelay: 5 });
  await waitFor(() => expect(sent()).toBe(3));
  unmount();
  // Longer than the reply's 50 ms and the retry's 5 ms together, so a repetition that outlived the
  // view would be counted.
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(sent()).toBe(3);
});

test('an answer that a full device cannot keep is shown all the same', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { user } = serviceLocator.storages;
  const write = jest.spyOn(user!, 'setObject').mockImplementation(() => {
    throw new Error('The device is full');
  });
  const { store } = render({ persist: true });
  await settled(store);
  expect(store.error).toBeNull();
  // Proves that the failing write was attempted; otherwise the test would also pass if nothing
  // were ever kept.
  expect(write).toHaveBeenCalled();
  jest.restoreAllMocks();
});

test('the last answer shows until the new one comes, to the same account only', async () => {
  const persist = { persist: true, retry: 1, retryDelay: 5 };
  const before = render(persist);
  await settled(before.store);
  before.rerender({ params: { limit: 12, offset: '12' } });
  await waitFor(() => expect(before.store.result?.users).toHaveLength(24));
  before.unmount();

  sandbox.faults.add({ path, delay: 100 });
  const again = render(persist);
  // Read straight after mounting, with the reply still 100 ms away, so the names can only be kept
  // ones. There are 12 and not 24, as the first page is kept apart from the second.
  expect(namesOf(again.store)).toEqual(names.slice(0, 12));
  await settled(again.store);
  expect(namesOf(again.store)).toEqual(names.slice(0, 12));
  sandbox.faults.clear();
  sandbox.faults.add({ path, status: 500, times: 1 });
  again.rerender({ params: { limit: 12, offset: '12' } });
  // The second page is shown from what was kept as well, before its request has failed and been
  // repeated.
  expect(namesOf(again.store)).toEqual(names.slice(0, 24));
  // Two requests came from the first view, one from mounting again, and two from the page that
  // fails once.
  await waitFor(() => expect(sent()).toBe(5));
  await settled(again.store);
  expect(namesOf(again.store)).toEqual(names.slice(0, 24));
  again.unmount();

  // The address is the same for the other account, yet nothing kept for the one before may show.
  await serviceLocator.resolve('auth').loginWithIndex(0);
  expect(render(persist).store.result).toBeUndefined();
  await serviceLocator.resolve('auth').loginWithIndex(1);
});

test('a screen that comes into view again loads what it was told to', async () => {
  const listeners: (() => void)[] = [];
  const screen = {
    isFocused: () => listeners.length > 0,
    addListener: (_: string, listener: () => void) => {
      listeners.push(listener);
      return () => {};
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const wrapper = ({ children }: PropsWithChildren) => (
    <NavigationContext value={screen}>{children}</NavigationContext>
  );
  const mount = (options: ApiFetchOptions<Members>) =>
    renderHook(() => useApiFetch<Members>(path, { ...LIST, ...options }), { wrapper }).result
      .current;
  // Plays the event to the listener added last, so it is the most recently mounted hook that comes
  // into view.
  const focus = () => act(async () => listeners.at(-1)?.());

  const onFocus = mount({ loadOnFocus: true });
  expect([onFocus.loading, sent()]).toEqual([false, 0]);
  await focus();
  await settled(onFocus);
  await focus();
  // loadOnFocus loads the first time only; the second focus finds an answer and asks nothing.
  expect(sent()).toBe(1);

  const refreshed = mount({ refreshOnFocus: true });
  await settled(refreshed);
  await focus();
  // One request is left from the hook before; refreshOnFocus adds one on mounting and one on
  // focus.
  await waitFor(() => expect(sent()).toBe(3));
  await settled(refreshed);
  // The refresh replaces the list: merging would have put the same 12 names in twice.
  expect(namesOf(refreshed)).toEqual(names.slice(0, 12));
});

test('a view that skips loads only when told to', async () => {
  const { store, rerender } = render({ skip: true });
  // The new params send nothing by themselves but are remembered, so the later fetch() asks for 5
  // names.
  rerender({ params: { limit: 5, offset: '' } });
  expect(store.loading).toBe(false);
  await act(() => store.fetch());
  expect([namesOf(store), sent()]).toEqual([names.slice(0, 5), 1]);
});

test('a call sends what it is given, and tells how it is doing', async () => {
  const { current: call } = renderHook(() =>
    useApiCall<{ entities: [] }>('api/v1/settings'),
  ).result;
  const progress: boolean[] = [];
  autorun(() => progress.push(call.loading));
  await expect(call.post({ language: 'de' })).resolves.toEqual({ status: 'success', entities: [] });
  // autorun runs once at the start, which gives the first false; the other two are the beginning
  // and the end of the request.
  expect(progress).toEqual([false, true, false]);
  expect(sandbox.requests.at(-1)).toMatchObject({ method: 'POST', body: { language: 'de' } });
});
