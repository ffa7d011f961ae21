/*
 * Tests the address and number rules through the shared validator, and `getEmailError`, which
 * trims and lowers the text before it asks the same rule.
 */
import '@/registerServices';

import { measureWork } from '../../../testing/measureWork';
import { getEmailError } from './getEmailError';
import validator from './ValidatorService';

// The rule needs just one fitting character before the "@" and one after a dot, so capitals
// further out do no harm: "cOM" passes on its "c".
it.each([
  'ada@example.com',
  'ADa@example.com',
  'ada+news@mail.example.co.uk',
  "o'neil@example.com",
  'ada@example.cOM',
  'ada@example.com-',
  'write to ada@example.com today',
  'ada@nowhere, or ada@example.com',
  '"ada\\"lovelace\\ "@example.com',
  '"ada(lovelace)"@example.com',
  'ada@[127.0.0.1]',
  'ada@[1.2.003.tag:content\\ ]',
])('finds the address in %p', (text) => {
  expect(validator.emailMessage(text)).toBeNull();
});

// Here the flaw touches the "@" or the dot, as the "A" of "adA@" does. `undefined` is tested as
// the word "undefined".
it.each([
  '',
  undefined,
  'ada',
  'ada@example',
  'ada@example.',
  'ada@-example.com',
  'ada.@example.com',
  'ada @example.com',
  'adA@example.com',
  'ada@exAmple.com',
  'ada@example.Com',
  '"ada lovelace"@example.com',
  'ada@[127.0.0.256]',
  'ada@[1.2.3.tag:]',
])('finds no address in %p', (text) => {
  expect(validator.emailMessage(text)).toBe('Invalid email');
});

it('takes an address as keyboards write it', () => {
  expect(getEmailError(' Ada@Example.Com ')).toBeUndefined();
  expect(getEmailError('Ada@Example')).toBe('Invalid email');
});

// Repeated pieces like these would make a pattern that can read them in several ways try very many
// combinations.
it.each([
  `"${'\\'.repeat(5000)}`,
  `"${'\\"'.repeat(2500)}`,
  `a@[1.2.3.t:${'\\'.repeat(5000)}`,
  `a@${'a-'.repeat(2500)}`,
  'a@[1.2.3.t:'.repeat(500),
  'a@'.repeat(2500),
])('tells at once about a long text that holds no address', (text) => {
  const look = () => expect(validator.email(text)).toBe(false);
  expect(measureWork(look)).toBeLessThan(500);
});

it('takes a plain number', () => {
  // Every part of the number rule is optional, so even '' and '.' pass.
  expect(['', '12', '.', '1.', '.5', 12.5].every(validator.number)).toBe(true);
  expect(['-1', '1.2.3', '1,5', ' 1', '1e3'].some(validator.number)).toBe(false);
  expect(validator.numberMessage('1,5')).toBe('Invalid number');
});
