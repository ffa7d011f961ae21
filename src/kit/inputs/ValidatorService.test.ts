import '@/registerServices';

import validator from './ValidatorService';

it.each([
  'ada@example.com',
  'Ada.Lovelace@Example.Com',
  ' ada@example.com ',
  'ada+news@mail.example.co.uk',
  "o'neil@example.com",
  '"ada(lovelace)"@example.com',
  'ada@[127.0.0.1]',
  'ada@[1.2.3.tag:content]',
])('accepts the address %p', (address) => {
  expect(validator.emailMessage(address)).toBeNull();
});

it.each([
  '',
  undefined,
  'ada',
  'ada@example',
  'ada@example.',
  'ada@example.com-',
  'ada.@example.com',
  'ada lovelace@example.com',
  'write to ada@example.com today',
  'ada@example.com@example.com',
  'ada@[127.0.0.256]',
])('refuses the address %p', (address) => {
  expect(validator.emailMessage(address)).toBe('Invalid email');
});

it('tells at once about a long text that is no address', () => {
  const start = Date.now();
  expect(validator.email(`"${'\\'.repeat(5000)}`)).toBe(false);
  expect(validator.email(`a@[1.2.3.t:${'\\'.repeat(5000)}`)).toBe(false);
  expect(validator.email(`a@${'a-'.repeat(5000)}`)).toBe(false);
  expect(Date.now() - start).toBeLessThan(1000);
});

it('takes a plain number', () => {
  expect(['', '12', '.', '1.', '.5', 12.5].every(validator.number)).toBe(true);
  expect(['-1', '1.2.3', '1,5', ' 1', '1e3'].some(validator.number)).toBe(false);
  expect(validator.numberMessage('1,5')).toBe('Invalid number');
});
