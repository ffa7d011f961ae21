/** In the order in which the languages of the device are matched. */
export const SupportedLanguages = [
  'en',
  'es',
  'ar',
  'de',
  'fr',
  'hi',
  'it',
  'ja',
  'pt',
  'ru',
  'th',
  'vi',
  'zh',
  'sk',
] as const;

/**
 * Derived from the list, so a code added there makes the compiler demand a loader in loadLanguage
 * too, but not an entry in languageList.
 */
export type Language = (typeof SupportedLanguages)[number];

export function isSupportedLanguage(code: string | undefined): code is Language {
  // The cast is for the compiler alone: includes on the literal tuple would refuse a plain string.
  // With nothing stored, undefined matches no code and gives false.
  return (SupportedLanguages as readonly (string | undefined)[]).includes(code);
}

/** As the settings list them. */
export const languageList: readonly { name: string; value: Language }[] = [
  { name: 'Spanish', value: 'es' },
  { name: 'English', value: 'en' },
  { name: 'Arabic', value: 'ar' },
  { name: 'German', value: 'de' },
  { name: 'French', value: 'fr' },
  { name: 'Hindi', value: 'hi' },
  { name: 'Italian', value: 'it' },
  { name: 'Japanese', value: 'ja' },
  { name: 'Portuguese', value: 'pt' },
  { name: 'Russian', value: 'ru' },
  { name: 'Thai', value: 'th' },
  { name: 'Vietnamese', value: 'vi' },
  { name: 'Chinese', value: 'zh' },
  { name: 'Slovak', value: 'sk' },
];
