/*
 * Loads the languages other than English and holds their texts against the English table, path by
 * path, so that a translation neither loses nor invents a place that callers fill in.
 */
import { SupportedLanguages } from './languages';
import { getLanguage, loadLanguage } from './loadLanguage';
import type { TextTable } from './texts';

function textsOf(table: TextTable, start = ''): [path: string, text: string][] {
  return Object.entries(table).flatMap(([name, node]) =>
    typeof node === 'object' ? textsOf(node, `${start}${name}.`) : [[start + name, String(node)]],
  );
}

const english = new Map(textsOf(getLanguage('en')!.table));

/** What a caller has to fill in, but for the app's name, which a translation may leave out. */
const placesIn = (text = '') =>
  [...new Set(text.match(/\{+.*?\}+|%\S/g))].filter((place) => place !== '{{TENANT}}').sort();

// Slicing off the first entry skips English, so 'en' has to stay at the head of the list.
test.each(SupportedLanguages.slice(1))('%s is ready to be shown', async (language) => {
  const { table, dateWords } = await loadLanguage(language);
  expect(dateWords.name).toBe(language === 'zh' ? 'zh-cn' : language);

  for (const [path, text] of textsOf(table)) {
    const places = placesIn(text);
    expect({ path, places }).toEqual({ path, places: placesIn(english.get(path)) });
    // An empty text is compared with 'a text' and so fails.
    expect({ path, text }).toEqual({ path, text: text.replace(/\s+/g, ' ').trim() || 'a text' });
  }
});
