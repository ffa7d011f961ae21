export const reportException = jest.fn();
