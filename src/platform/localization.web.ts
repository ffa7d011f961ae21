/** The library also asks the browser how it writes numbers in each of them, which delays the start. */
export const getDeviceLanguages = (): string[] => [...navigator.languages];
