/*
 * Checks that a script error reaches the crash reporter and the member only when it is fatal.
 */
import '@/registerServices';
import { showAlert } from '@/platform/alert';
import { reportException } from '@/platform/crashReporter';
import { onScriptError } from '@/platform/scriptErrors';
import { setUpCrashReports } from './crashReports';

jest.mock('@/platform/alert');
jest.mock('@/platform/crashReporter');
jest.mock('@/platform/scriptErrors');

test('the member hears of an error that ends the app, and of no other', () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  setUpCrashReports();
  // The handler that setUpCrashReports has registered, called directly so that no real error has
  // to escape.
  const fail = jest.mocked(onScriptError).mock.lastCall![0];
  const failure = new TypeError('undefined is not a function');

  // The second argument tells whether the error is fatal. One that is not only reaches the
  // console.
  fail(failure, false);
  expect(error).toHaveBeenCalledTimes(1);
  expect(reportException).not.toHaveBeenCalled();
  expect(showAlert).not.toHaveBeenCalled();

  fail(failure, true);
  expect(reportException).toHaveBeenCalledTimes(1);
  expect(jest.mocked(showAlert).mock.lastCall?.slice(0, 2)).toEqual([
    'Unexpected error occurred',
    '\nError: Fatal: TypeError undefined is not a function\n',
  ]);
});
