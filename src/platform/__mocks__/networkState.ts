/** Tests report a change by calling the handler: `jest.mocked(watchNetworkState).mock.lastCall?.[1]`. */
export const watchNetworkState = jest.fn();
