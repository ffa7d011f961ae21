/*
 * Pins down which failures the log service passes on to the crash reporter and what such a report
 * may contain. The reporter is a mock whose recorded calls are the evidence, cleared before each
 * test so that counts start at zero.
 */
import { AxiosError, CanceledError } from 'axios';
import { reportException } from '@/platform/crashReporter';
import { ApiError } from '../errors/ApiError';
import { NetworkError } from '../errors/NetworkError';
import { TokenExpiredError } from '../errors/TokenExpiredError';
import { UserError } from '../errors/UserError';
import { LogService } from './LogService';

const log = new LogService();
const getReports = () => jest.mocked(reportException).mock.calls;

beforeEach(() => jest.clearAllMocks());

/** As browsers make their own. */
function readOnly(failure: Error): Error {
  // The name has a getter and no setter, so assigning to it throws in strict mode. A copy of such
  // an error has to be made without writing its name that way.
  const prototype = Object.create(Error.prototype, { name: { get: () => 'QuotaExceededError' } });
  return Object.setPrototypeOf(failure, prototype);
}

// The status decides for server answers: 500 is reported, while 503 and 403 are not. A bare string
// is not reported either.
test.each([
  ['a server error', true, new ApiError('Server error', 500)],
  ['a gateway error', false, new ApiError('Unavailable', 503)],
  ['a refusal', false, new ApiError('Forbidden', 403)],
  ['no network', false, new NetworkError('Network request failed')],
  ['a message for the user', false, new UserError('Already in progress')],
  ['a cancelled request', false, new CanceledError()],
  ['an expired session', false, new TokenExpiredError('Session Expired')],
  ['a programming error', true, new TypeError('x is undefined')],
  ['a full device', true, readOnly(new Error('Quota exceeded'))],
  ['a text', false, 'something went wrong'],
])('%s is worth a report: %s', (_, isReported, failure) => {
  log.exception('[FeedStore]', failure);
  expect(getReports()).toHaveLength(isReported ? 1 : 0);
});

test('a report says where, if told', () => {
  const failure = new Error('broken');
  log.exception('[FeedStore] loading', failure);
  log.exception(failure);
  // With undefined as the failure there is nothing to report, so three calls leave two reports.
  log.exception('[FeedStore] loading', undefined);
  expect(getReports()).toEqual([
    [failure, { where: '[FeedStore] loading' }],
    [failure, undefined],
  ]);
});

test('neither reports nor the console see what a request carried', () => {
  const print = jest.spyOn(console, 'error').mockImplementation();
  // The same request serves as config and as request of the error, so the secret sits in two of
  // its fields.
  const request = { headers: { Authorization: 'Bearer secret' }, data: 'password=secret' };
  const failure = new AxiosError('Request failed', 'ERR', request as never, request);
  const reply = Object.assign(new ApiError('Server error', 500), {
    headers: { 'set-cookie': 'secret' },
  });
  log.error('[Login]', failure);
  log.exception(reply);

  const [[place, printed], [reported]] = [print.mock.calls[0]!, getReports()[0]!];
  expect(place).toBe('[Login]');
  for (const copy of [printed, reported]) {
    // Taking the entries first bypasses the toJSON of an AxiosError, so the check sees the fields
    // that the copy really holds.
    expect(JSON.stringify(Object.entries(copy))).not.toContain('secret');
  }
  expect(printed).toMatchObject({ message: 'Request failed', code: 'ERR', stack: failure.stack });
  // Cleaning must keep the class and the status, not just drop the headers.
  expect(reported).toBeInstanceOf(ApiError);
  expect(reported).toMatchObject({ status: 500 });
});
