/*
 * Checks how a module's texts are looked up, with plurals, sentences used as keys and the fallback
 * to English, and how elements are set into a text. The lookup tests share the one moduleI18n
 * object and its tables.
 */
import { View } from 'react-native';

import { boostTexts } from '@/locales/modules/boostTexts';
import { moduleI18n } from './moduleI18n';
import { toRichText } from './toRichText';

moduleI18n.addTexts('en', 'BoostModule', boostTexts);
const t = moduleI18n.createUseTranslation('BoostModule')();

// The chosen language outlives a test, so it is put back to English.
afterEach(() => moduleI18n.changeLanguage('en'));

test.each([
  ['dayWithCount', { count: 1 }, '1 day'],
  ['dayWithCount', { count: 2 }, '2 days'],
  ['goal.2', {}, 'Increase engagement'],
  ['Boost again.', {}, 'Boost again.'],
  ['Ends: ', {}, 'Ends: '],
  ['${{total}} over {{duration}} days', { total: 10, duration: 3 }, '$10 over 3 days'],
  ['Expires in {{count}} hours', { count: 2 }, 'Expires in 2 hours'],
  ['save', {}, 'save'],
])('%s with %j', (key, values, text) => {
  // German has no table for this module, so the expected texts come from the English one or from
  // the key itself.
  moduleI18n.changeLanguage('de');
  expect(t(key, values)).toBe(text);
});

test('a module follows the language as far as it has texts in it', () => {
  moduleI18n.addTexts('es', 'BoostModule', { goal: { '1': 'Llega a más gente' } });
  moduleI18n.changeLanguage('es');
  expect([t('goal.1'), t('goal.2')]).toEqual(['Llega a más gente', 'Increase engagement']);
});

test('elements take the places that a text marks for them', () => {
  const view = <View />;
  expect(
    toRichText('<0>See all</0> of <link /> by &{name}&', { 0: view, link: view, name: view }),
  ).toEqual([
    '',
    <View key={1}>See all</View>,
    ' of ',
    <View key={3} />,
    ' by ',
    <View key={5} />,
    '',
  ]);
  // The value keeps its tags as plain text, because markers are matched before values are filled
  // in.
  expect(toRichText('{{name}} & <0>more</0>', {}, { name: '<0>x</0>' })).toEqual([
    '<0>x</0> & ',
    'more',
    '',
  ]);
});
