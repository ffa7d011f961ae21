import type { LogService } from '@/foundation/log/LogService';
import type { Storages } from '@/foundation/storages/Storages';
import { tryStorage } from '@/foundation/storages/tryStorage';
import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';

interface Language {
  /** Its code. */
  language: string;
  name: string;
}

/** The translated fields of an entity. */
export type Translation = Record<string, { content: string; source: string }>;

interface TranslatableEntity {
  guid?: string;
  type?: string;
  text?: string;
  description?: string;
  custom_type?: string;
  title?: string;
  blurb?: string;
  revelm_object?: TranslatableEntity | null;
}

/** The language that the names of languages are in. */
const NAMES_IN = 'en';
const LANGUAGES = `translation:languages:${NAMES_IN}`;
const USER_DEFAULT = 'translation:userDefault';

/** Has posts and comments translated by the server. */
export class TranslationService {
  private languagesReady: Language[] | null = null;

  constructor(
    private readonly storages: Pick<Storages, 'app'>,
    private readonly api: ApiService,
    private readonly log: LogService,
  ) {}

  /** Nothing if the server could not tell. */
  async getLanguages(): Promise<Language[] | undefined> {
    try {
      this.languagesReady ??= this.readLanguages();
      return this.languagesReady ?? (await this.fetchLanguages());
    } catch (failure) {
      this.log.exception('[TranslationService]', failure);
      return undefined;
    }
  }

  /** The code of the language that the member reads, or an empty text. */
  async getUserDefaultLanguage(): Promise<string | undefined> {
    await this.getLanguages();
    return this.storages.app.getString(USER_DEFAULT);
  }

  purgeLanguagesCache(): void {
    this.languagesReady = null;
    this.storages.app.delete(LANGUAGES);
    this.storages.app.delete(USER_DEFAULT);
  }

  async getLanguageName(code: string): Promise<string> {
    if (!code) return 'None';
    const languages = await this.getLanguages();
    return languages?.find(({ language }) => language === code)?.name ?? 'Unknown';
  }

  /** Whether there is text to translate, in the entity or in what it quotes. */
  isTranslatable(entity: TranslatableEntity): boolean {
    if (!entity.guid) return false;
    return (
      Boolean(entity.text) ||
      (entity.type === 'comment' && Boolean(entity.description)) ||
      (Boolean(entity.custom_type) && Boolean(entity.title || entity.blurb)) ||
      (Boolean(entity.revelm_object) && this.isTranslatable(entity.revelm_object!))
    );
  }

  /** The language becomes the one that the member is offered next time. */
  async translate(guid: string, target: string): Promise<Translation> {
    const { translation, purgeLanguagesCache } = await this.api.get<{
      translation?: Translation;
      purgeLanguagesCache?: boolean;
    }>(path`api/v1/translation/translate/${guid}`, { target });
    tryStorage(USER_DEFAULT, () => this.storages.app.set(USER_DEFAULT, target));
    if (purgeLanguagesCache) this.purgeLanguagesCache();
    if (!translation || !Object.keys(translation).length)
      throw new Error('No translation available');
    return translation;
  }

  private readLanguages(): Language[] | null {
    const stored = this.storages.app.getObject<Language[]>(LANGUAGES);
    return stored?.length ? stored : null;
  }

  private async fetchLanguages(): Promise<Language[]> {
    const { languages, userDefault } = await this.api.get<{
      languages?: Language[];
      userDefault?: string;
    }>('api/v1/translation/languages', { target: NAMES_IN });
    if (!languages) throw new Error('No languages array');
    this.languagesReady = languages;
    tryStorage(LANGUAGES, () => {
      this.storages.app.setObject(LANGUAGES, languages);
      this.storages.app.set(USER_DEFAULT, userDefault ?? '');
    });
    return languages;
  }
}
