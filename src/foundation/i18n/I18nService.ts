import dayjs, { type ConfigType } from 'dayjs';
import { action, makeObservable, observable, runInAction } from 'mobx';
import type { ReactNode } from 'react';
import { I18nManager } from 'react-native';

import type { Storages } from '@/foundation/storages/Storages';
import { tryStorage } from '@/foundation/storages/tryStorage';
import { translationsEn } from '@/locales/en';
import { getDeviceLanguages } from '@/platform/localization';
import { describeSpan, setDateWords } from './dates';
import { isSupportedLanguage, languageList, SupportedLanguages, type Language } from './languages';
import { getLanguage, loadLanguage, type LanguageWords } from './loadLanguage';
import { minutes } from './minutes';
import { moduleI18n } from './moduleI18n';
import { fillText, findText, type TextTable, type TextValues } from './texts';
import { toRichText, type TextElements } from './toRichText';
import type { TranslationKey } from './TranslationKey';

export type DateMode = 'date' | 'nameDay' | 'time' | 'friendly' | 'calendar' | 'datetime';

interface SettingsApi {
  post(path: string, body: { language: Language }): Promise<unknown>;
}

const STORAGE_KEY = 'locale';
const DAY = 24 * 60 * 60 * 1000;

/** The texts and dates of the app in the language that the member has chosen. */
export class I18nService {
  /** The root draws the whole app anew when it changes, so no screen has to follow it by itself. */
  locale: Language = 'en';

  /** Whether the texts of the member's language are there, or will not come. */
  ready = false;

  /** What the device would choose. */
  readonly bestLocale: Language;

  /** The texts of the language, then the English ones for whatever it lacks. */
  private tables: readonly TextTable[] = [translationsEn];
  private choice: Language = 'en';
  private readonly foundTexts = new Map<string, string>();

  constructor(
    private readonly storages: Pick<Storages, 'app'>,
    private readonly api: SettingsApi,
  ) {
    makeObservable<I18nService, 'use'>(this, {
      locale: observable,
      ready: observable,
      use: action,
    });

    // Arabic too: no screen is drawn for a mirrored layout.
    I18nManager.allowRTL(false);
    I18nManager.forceRTL(false);

    const deviceLanguages = getDeviceLanguages();
    this.bestLocale = SupportedLanguages.find((code) => deviceLanguages.includes(code)) ?? 'en';
    this.setLocale(this.getStoredLocale() ?? this.bestLocale, false);
  }

  /**
   * The text of a key. One that changes with a number takes it as `count`. A key put together from
   * what the server sends may be missing, so it comes with a `defaultValue`.
   */
  t(key: TranslationKey, values?: TextValues): string;
  t(key: string, values: TextValues & { defaultValue: string }): string;
  t(key: string, values: TextValues = {}): string {
    const text = this.findText(key, values);
    if (text !== undefined) return fillText(text, values);
    return String(values.defaultValue ?? `[missing "${this.locale}.${key}" translation]`);
  }

  /** The text of a key that may be missing, else the fallback. */
  tf(key: string, fallback: string, values?: TextValues): string {
    return this.t(key, { ...values, defaultValue: fallback });
  }

  /** The text of a key with elements in the places that it marks for them. */
  to(key: TranslationKey, values: TextValues, elements: TextElements): ReactNode[] {
    return toRichText(this.findText(key, values) ?? '', elements, values);
  }

  /**
   * `friendly` tells how long ago a time of the last day was; the suffix adds the word for "ago".
   * `calendar` names a time of the next days by its day.
   */
  date(time: ConfigType, mode: DateMode = 'datetime', zone?: 'UTC', withSuffix = false): string {
    const value = zone ? dayjs(time).utc() : dayjs(time);
    const now = zone ? dayjs.utc() : dayjs();

    switch (mode) {
      case 'calendar':
        return value.calendar(now);
      case 'time':
        return value.format('hh:mm');
      case 'nameDay':
        return value.isSame(now.subtract(1, 'day'), 'day')
          ? this.t('yesterday')
          : value.format(this.t('dateformats.nameDay'));
      case 'friendly':
        if (value.diff(now) > -DAY) {
          minutes.reportObserved();
          return value.from(now, !withSuffix);
        }
        return value.format(
          this.t(value.year() === now.year() ? 'dateformats.short' : 'dateformats.date'),
        );
      default:
        return value.format(this.t(`dateformats.${mode}`));
    }
  }

  /** How long something takes or is away, in full words: "an hour". */
  duration(milliseconds: number): string {
    return describeSpan(milliseconds);
  }

  /** A language that is chosen for the first time is loaded first; the last choice holds. */
  setLocale(language: Language, persist = true): void {
    this.choice = language;
    const words = getLanguage(language);
    if (words) {
      this.use(language, words, persist);
      return;
    }
    loadLanguage(language)
      .then(
        (late) => this.choice === language && this.use(language, late, persist),
        // Without a line in a browser. The texts stay in the language that they are in.
        () => undefined,
      )
      .finally(() => runInAction(() => (this.ready = true)));
  }

  private use(language: Language, { table, dateWords }: LanguageWords, persist: boolean): void {
    this.tables = [table, translationsEn];
    this.foundTexts.clear();
    setDateWords(dateWords);
    moduleI18n.changeLanguage(language);
    this.locale = language;
    this.ready = true;

    if (persist) {
      tryStorage(STORAGE_KEY, () => this.storages.app.set(STORAGE_KEY, language));
      this.setLocaleBackend();
    }
  }

  /** Tells the server, which writes mails and notifications. The choice holds here without it too. */
  setLocaleBackend(): void {
    this.api.post('api/v1/settings', { language: this.locale }).catch(() => undefined);
  }

  getCurrentLocale(): Language {
    return this.locale;
  }

  getCurrentLanguageName(): string {
    return languageList.find(({ value }) => value === this.locale)?.name ?? '';
  }

  getSupportedLocales(): typeof languageList {
    return languageList;
  }

  /** For prices and other numbers that follow the device, such as "en-US". */
  getDeviceLocale(): string {
    return (getDeviceLanguages()[0] ?? 'en').replaceAll('_', '-');
  }

  private getStoredLocale(): Language | undefined {
    const code = this.storages.app.getString(STORAGE_KEY);
    return isSupportedLanguage(code) ? code : undefined;
  }

  private findText(key: string, { count }: TextValues): string | undefined {
    const path = count === undefined ? key : `${key}.${Number(count) === 1 ? 'one' : 'other'}`;
    let text = this.foundTexts.get(path);
    if (text === undefined) {
      text = findText(this.tables, [path, key]);
      if (text !== undefined) this.foundTexts.set(path, text);
    }
    return text;
  }
}
