/*
 * Separates the replies that checkResponse turns into an ApiError from those it leaves to the
 * caller. A body status other than "success" fails under any HTTP status; without one, only 500
 * and above does.
 */
import { checkResponse } from './checkResponse';

const errors = [{ field: 'email', message: 'Not an address' }];

// The body is looked at first, so 500 with "Down" keeps the server's message, while 502 with HTML
// has no status field and gets the general text.
test.each([
  [200, { status: 'error', message: 'No', errors }, { message: 'No', status: 200, errors }],
  [200, { status: 'failed' }, { message: 'Server error', status: 200 }],
  [403, { status: 'error', errorId: 'A::B' }, { errId: 'A::B', status: 403 }],
  [500, { status: 'error', message: 'Down' }, { message: 'Down', status: 500 }],
  [502, '<html>', { message: 'Server error 502', status: 502 }],
  [503, null, { message: 'Server error 503', status: 503 }],
])('%i with %j fails', (status, data, expected) => {
  expect(() => checkResponse({ status, data, headers: {} })).toThrow(
    expect.objectContaining({ name: 'ApiError', ...expected }),
  );
});

test.each([
  [200, { status: 'success' }],
  [200, { entities: [] }],
  [200, ''],
  [404, { message: 'Not found' }],
])('%i with %j is for the caller to read', (status, data) => {
  expect(() => checkResponse({ status, data, headers: {} })).not.toThrow();
});
