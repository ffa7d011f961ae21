import { type Ref, useImperativeHandle, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import {
  createTranslateStore,
  showTranslationError,
  type TranslateStore,
} from './createTranslateStore';
import type { TranslatedTextProps } from './TranslatedText';
import { Translation } from './Translation';

export interface TranslateViewHandle {
  /** Answers the code of the language that it translates into; nothing while the viewer has none. */
  show(): Promise<string | undefined>;
}

export interface TranslateViewProps extends Omit<TranslatedTextProps, 'translateStore'> {
  /** A post or a comment. */
  entity: { guid: string };
  ref?: Ref<TranslateViewHandle>;
}

/** Adds a translation below a text, once it is asked for. */
export function TranslateView({ entity: { guid }, ref, ...textProps }: TranslateViewProps) {
  // Every text of a list has this view, and hardly one is translated.
  const [translated, setTranslated] = useState<{ guid: string; store: TranslateStore }>();
  // A row may have another text by the time the languages are there.
  const store = translated?.guid === guid ? translated.store : undefined;

  useImperativeHandle(ref, () => ({
    async show() {
      const shown = store ?? createTranslateStore();
      // The first time the server has to tell the languages, too.
      shown.setTranslating(true);
      setTranslated({ guid, store: shown });
      const translation = serviceLocator.resolve('translation');
      const language = await translation.getUserDefaultLanguage();
      const languages = await translation.getLanguages();
      shown.setLanguages(languages);
      if (language) {
        void shown.translate(language, guid);
        return language;
      }
      shown.setTranslating(false);
      if (!languages) showTranslationError();
      return undefined;
    },
  }));

  return store && <Translation {...textProps} guid={guid} translateStore={store} />;
}
