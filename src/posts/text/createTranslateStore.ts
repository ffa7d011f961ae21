/*
 * Holds the state of one translated text as an observable object that views read and change
 * through its methods. translate asks the service for the fields, then for the name of their
 * source language, and hands both to finishTranslation, which also ends the loading state. A guard
 * tells each request whether it is still the wanted one, so a late answer changes nothing.
 */
import { makeAutoObservable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { decodeText } from '@/foundation/text/decodeText';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { Translation, TranslationService } from '@/models/services/TranslationService';
import { LoadGuard } from '@/network/sessions/accountBoundary';

type Languages = Awaited<ReturnType<TranslationService['getLanguages']>>;

export function showTranslationError(): void {
  const { i18n } = serviceLocator;
  showNotification(`${i18n.t('translate.error')}\n${i18n.t('pleaseTryAgain')}`);
}

/** What a post says in another language. */
export function createTranslateStore() {
  const requests = new LoadGuard();

  return makeAutoObservable(
    {
      translating: false,
      languages: undefined as Languages,
      translated: false as Translation | false,
      /** The name of the language that the post is written in. */
      translatedFrom: undefined as string | undefined,

      setTranslating(isTranslating: boolean) {
        this.translating = isTranslating;
      },

      setLanguages(languages: Languages) {
        this.languages = languages;
      },

      isTranslating() {
        this.translating = true;
        this.translatedFrom = undefined;
      },

      finishTranslation(translated: Translation, from?: string) {
        this.translated = translated;
        this.translatedFrom = from;
        this.translating = false;
      },

      async translate(language: string, guid: string) {
        const isWanted = requests.start();
        // Read before isTranslating clears translatedFrom, so that a failure can put the former
        // translation back with its language: with German shown and Spanish failing, German stays.
        const { translated: shown, translatedFrom } = this;
        this.isTranslating();
        const service = serviceLocator.resolve('translation');
        try {
          const translated = await service.translate(guid, language);
          // The first field that names a source language speaks for the whole post. If none does,
          // no name is looked up and translatedFrom stays empty.
          const source = Object.values(translated).find((field) => field.source)?.source;
          const from = source && (await service.getLanguageName(source));
          if (isWanted()) this.finishTranslation(translated, from);
        } catch (failure) {
          // A request that is no longer wanted fails silently and leaves translating alone,
          // because that flag now belongs to the later one.
          if (!isWanted()) return;
          if (shown) this.finishTranslation(shown, translatedFrom);
          else this.setTranslating(false);
          if (!isHandled(failure)) showTranslationError();
        }
      },

      getTranslated(field: string): string {
        return (this.translated && this.translated[field]?.content) || '';
      },

      getDataFromTranslation(): string[] {
        // The title is only a fallback for a missing message; a post with both shows its message
        // here.
        const title = this.getTranslated('message') || this.getTranslated('title');
        return [title, this.getTranslated('description'), this.getTranslated('body')].map((text) =>
          decodeText(text).trim(),
        );
      },
    },
    { getTranslated: false, getDataFromTranslation: false },
    { autoBind: true },
  );
}

export type TranslateStore = ReturnType<typeof createTranslateStore>;
