import type { Language } from './languages';
import { fillText, findText, type TextTable, type TextValues } from './texts';

type Translate = (key: string, values?: TextValues) => string;

/**
 * The texts that a feature brings along, apart from those of the app. A feature may use an English
 * sentence as its own key: what no table holds comes back as it is, with its values filled in.
 */
class ModuleI18n {
  private language: Language = 'en';
  private readonly tables: Partial<Record<Language, Record<string, TextTable>>> = {};

  addTexts(language: Language, module: string, texts: TextTable): void {
    this.tables[language] = { ...this.tables[language], [module]: texts };
  }

  changeLanguage(language: Language): void {
    this.language = language;
  }

  /** What a feature exports as its `useTranslation`. */
  createUseTranslation(module: string): () => Translate {
    const translate: Translate = (key, values = {}) => {
      const tables = [this.tables[this.language]?.[module], this.tables.en?.[module]];
      const paths = (values.count ?? 1) === 1 ? [key] : [`${key}_plural`, key];
      return fillText(findText(tables, paths) ?? key, values);
    };
    return () => translate;
  }
}

export const moduleI18n = new ModuleI18n();
