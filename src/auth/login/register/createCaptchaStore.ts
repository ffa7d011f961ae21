import { makeAutoObservable, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { LoadGuard } from '@/network/sessions/accountBoundary';

interface CaptchaReply {
  /** The address of a picture. */
  base64_image?: string;
  jwt_token: string;
}

/** A picture with letters that only people can read. `onResult` takes the answer as the server wants it. */
export function createCaptchaStore(onResult: (answer: string) => void) {
  const { api, log } = serviceLocator;
  const loads = new LoadGuard();

  return makeAutoObservable(
    {
      isShown: false,
      error: false,
      /** The last picture stays until the next is there, unless it was answered. */
      picture: '',
      jwtToken: '',
      clientText: '',

      show() {
        this.isShown = true;
        void this.load();
      },

      hide() {
        this.isShown = false;
      },

      async load() {
        const isWanted = loads.start();
        this.error = false;
        this.clientText = '';
        try {
          const { base64_image, jwt_token } = await api.get<CaptchaReply>('api/v2/captcha');
          if (!isWanted()) return;
          runInAction(() => {
            this.error = !base64_image;
            this.picture = base64_image ?? '';
            this.jwtToken = jwt_token;
          });
        } catch (failure) {
          log.exception('[Captcha]', failure);
          if (!isWanted()) return;
          runInAction(() => {
            this.error = true;
          });
        }
      },

      setText(text: string) {
        this.clientText = text;
      },

      send() {
        const { jwtToken, clientText } = this;
        if (!clientText) return;
        // It counts once: nobody should read it again while the next one loads.
        this.picture = '';
        onResult(JSON.stringify({ jwtToken, clientText }));
      },
    },
    {},
    { autoBind: true },
  );
}
