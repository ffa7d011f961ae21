/** The library also finds out how each language writes its numbers, which takes a browser a while. */
export const getDeviceLanguages = (): string[] => [...navigator.languages];
