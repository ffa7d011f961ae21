/** Node draws no pictures: they stay as they are. */
export const ImageManipulatorService = {
  resize: (uri: string, width: number, height: number) => Promise.resolve({ uri, width, height }),
  redraw: (uri: string) => Promise.resolve({ uri }),
};
