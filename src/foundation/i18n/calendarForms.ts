/** How a language names a time today, tomorrow, on another day of the coming week, and yesterday. */
const forms: Record<string, readonly [string, string, string, string]> = {
  en: ['[Today at] LT', '[Tomorrow at] LT', 'dddd [at] LT', '[Yesterday at] LT'],
  es: ['[hoy a las] LT', '[mañana a las] LT', 'dddd [a las] LT', '[ayer a las] LT'],
  ar: ['[اليوم عند] LT', '[غدًا عند] LT', 'dddd [عند] LT', '[أمس عند] LT'],
  de: ['[heute um] LT', '[morgen um] LT', 'dddd [um] LT', '[gestern um] LT'],
  fr: ['[aujourd’hui à] LT', '[demain à] LT', 'dddd [à] LT', '[hier à] LT'],
  hi: ['[आज] LT', '[कल] LT', 'dddd LT', '[कल] LT'],
  it: ['[oggi alle] LT', '[domani alle] LT', 'dddd [alle] LT', '[ieri alle] LT'],
  ja: ['[今日] LT', '[明日] LT', 'dddd LT', '[昨日] LT'],
  pt: ['[hoje às] LT', '[amanhã às] LT', 'dddd [às] LT', '[ontem às] LT'],
  ru: ['[сегодня в] LT', '[завтра в] LT', 'dddd, LT', '[вчера в] LT'],
  th: ['[วันนี้] LT', '[พรุ่งนี้] LT', 'dddd LT', '[เมื่อวานนี้] LT'],
  vi: ['[hôm nay lúc] LT', '[ngày mai lúc] LT', 'dddd [lúc] LT', '[hôm qua lúc] LT'],
  'zh-cn': ['[今天] LT', '[明天] LT', 'dddd LT', '[昨天] LT'],
  sk: ['[dnes o] LT', '[zajtra o] LT', 'dddd [o] LT', '[včera o] LT'],
};

/** @param language as the date library calls it */
export function getCalendarForms(language: string) {
  // The lookup goes by the name inside the dayjs words, so Chinese is found under 'zh-cn' and not
  // under the app's own 'zh'. A name without a row gets the English forms.
  const [sameDay, nextDay, nextWeek, lastDay] = forms[language] ?? forms.en!;
  // Rows are read by position, so 'fr' gives '[demain à] LT' as nextDay. Brackets keep words from
  // being read as format letters. Days before yesterday or beyond the coming week show just the
  // date, through L.
  return { sameDay, nextDay, nextWeek, lastDay, lastWeek: 'L', sameElse: 'L' };
}
