/**
 * Bare mocks that record their calls, report nothing and return undefined.
 */
export const startCrashReporter = jest.fn();
export const reportException = jest.fn();
export const setReportedUser = jest.fn();
