/** Tests that want to see what is sent mock this with the real one. */
export const startAnalytics = () => () => Promise.resolve();
