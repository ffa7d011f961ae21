import { makeAutoObservable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** The image view reports it when a row was given another image in the meantime. */
const CANCELLED = 'Operation cancelled by user during querying the cache';

export interface SmartImageOptions {
  /** Loads although the data saver is on. */
  ignoreDataSaver?: boolean;
  /** Belongs to locked content: stays covered. */
  locked?: boolean;
  /** Stays covered. */
  blurred?: boolean;
  /** Gets the image view's text. */
  onError?: (message: string) => void;
  onLoadEnd?: () => void;
}

/** How the loading of one image is going. */
export function createSmartImageStore(getOptions: () => SmartImageOptions) {
  const { ignoreDataSaver, locked } = getOptions();
  const { dataSaverEnabled } = serviceLocator.resolve('settings');
  const isCovered = Boolean(locked) || dataSaverEnabled;

  return makeAutoObservable(
    {
      /** At first. An image that is not covered then never will be. */
      isCovered,
      error: false,
      /** The part that is there, from 0 to 1; nothing while it is not downloaded on request. */
      progress: undefined as number | undefined,
      /** The image view may have the source, and loads it. */
      imageVisible: Boolean(ignoreDataSaver) || !dataSaverEnabled,
      showOverlay: isCovered,

      showImage() {
        this.imageVisible = true;
      },

      onDownload() {
        if (this.progress !== undefined) return;
        this.imageVisible = true;
        this.progress = 0;
      },

      onProgress({ loaded, total }: { loaded: number; total: number }) {
        // Phones tell of every few kilobytes. Only the button to download shows it.
        if (!this.showOverlay) return;
        // Some servers do not say how much is to come.
        if (loaded > 0 && total > 0) this.progress = loaded / total;
      },

      onLoadEnd() {
        // In a browser the blur that stands in for the image ends its loading too.
        if (!this.imageVisible) return;
        const options = getOptions();
        if (!options.blurred && !options.locked) this.showOverlay = false;
        this.progress = undefined;
        options.onLoadEnd?.();
      },

      setError({ error }: { error: string }) {
        // Android counts it as a failure, too, if there is a blur and nothing to load.
        if (error === CANCELLED || !this.imageVisible) return;
        this.error = true;
        this.progress = undefined;
        getOptions().onError?.(error);
      },

      retry() {
        this.error = false;
      },
    },
    { isCovered: false },
    { autoBind: true },
  );
}
