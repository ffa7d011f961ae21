/*
 * Tests the password rules with passwords that break a single one, and with two that break none.
 */
import { checkPasswordRules } from './checkPasswordRules';

const KEPT = {
  lengthCheck: true,
  specialCharCheck: true,
  mixedCaseCheck: true,
  numbersCheck: true,
  spacesCheck: true,
};

// Only A to Z count as letters: in "ÄndeRung1" the "Ä" is the special character and the "R" the
// capital.
it.each([
  ['Sandbox1!', {}],
  ['Sandb1!', { lengthCheck: false }],
  ['Sandbox12', { specialCharCheck: false }],
  ['sandbox1!', { mixedCaseCheck: false }],
  ['ÄNDERUNG1!', { mixedCaseCheck: false }],
  ['Sandbox!!', { numbersCheck: false }],
  ['Sandbox1 x', { spacesCheck: false }],
  ['Sandbox1!\u00a0', { spacesCheck: false }],
  ['ÄndeRung1', {}],
])('checks %p', (password, broken) => {
  const all = Object.keys(broken).length === 0;
  expect(checkPasswordRules(password)).toEqual({ ...KEPT, ...broken, all });
});
