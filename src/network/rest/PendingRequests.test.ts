/*
 * Checks that PendingRequests cancels requests by account, by tag and through the caller's own
 * signal. Each test registers requests with start, which reduces the returned pair to a cancel
 * check and the end function, and then sets off one cause.
 */
import { PendingRequests } from './PendingRequests';

const start = (pending: PendingRequests, origin: Parameters<PendingRequests['add']>[0]) => {
  const [signal, end] = pending.add(origin);
  return { isCanceled: () => signal.aborted, end };
};

test('another account ends the requests of the one before, but no request that is nobody’s', () => {
  const pending = new PendingRequests();
  // A visitor is null, while undefined names no account: add() leaves that request out of its map,
  // so abortOfOthers() cannot reach it.
  const [ada, visitor, nobody] = ['1', null, undefined].map((account) =>
    start(pending, { account }),
  );
  pending.abortOfOthers('1');
  expect([ada, visitor, nobody].map((each) => each?.isCanceled())).toEqual([false, true, false]);
  pending.abortOfOthers(null);
  expect([ada, nobody].map((each) => each?.isCanceled())).toEqual([true, false]);
});

test('a tag is forgotten with its request, and not with an older one', () => {
  const pending = new PendingRequests();
  const tag = {};
  const older = start(pending, { tag });
  const newer = start(pending, { tag });
  expect(older.isCanceled()).toBe(true);
  // The newer request holds the tag by now, so this must not remove the entry, or the abort by tag
  // would reach nothing.
  older.end();
  pending.abort(tag);
  expect(newer.isCanceled()).toBe(true);

  const last = start(pending, { tag });
  last.end();
  expect(pending['tags'].size).toBe(0);
});

test('follows the signal of the caller, also one given up before', () => {
  const pending = new PendingRequests();
  const caller = new AbortController();
  const request = start(pending, { signal: caller.signal });
  caller.abort();
  expect(request.isCanceled()).toBe(true);
  expect(start(pending, { signal: caller.signal }).isCanceled()).toBe(true);
});
