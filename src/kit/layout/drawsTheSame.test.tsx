/*
 * Tests which props count as unchanged: plain records and elements go by their content, functions
 * and class instances by identity.
 */
import { Text } from 'react-native';

import { drawsTheSame } from './drawsTheSame';

class Model {
  constructor(readonly guid: string) {}
}

const press = () => {};
const label = (count: number) => <Text style={[{ margin: 1 }, false]}>{count}</Text>;

// In the last row both sides have one prop that is undefined, so only the check of the name tells
// them apart.
test.each([
  ['props made anew', { press, extra: label(1) }, { press, extra: label(1) }, true],
  ['another text', { press, extra: label(1) }, { press, extra: label(2) }, false],
  ['another handler', { press }, { press: () => {} }, false],
  ['another model with the same fields', { of: new Model('1') }, { of: new Model('1') }, false],
  ['a prop less', { press, disabled: true }, { press }, false],
  ['a prop by another name', { active: undefined }, { disabled: undefined }, false],
])('tells %s', (_, before, now, expected) => expect(drawsTheSame(before, now)).toBe(expected));
