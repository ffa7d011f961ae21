/*
 * Tests the styles that spacing names give, and that values off the scale add nothing.
 */
import { getSpacingStylesNext, type SpacingProps } from './getSpacingStylesNext';

test.each([
  ['margin', { top: 'M', horizontal: 'L' }, { marginTop: 12, marginHorizontal: 16 }],
  ['padding', { top: 'M', vertical: 'XS' }, { paddingTop: 12, paddingVertical: 4 }],
  ['padding', { space: 'S' }, { margin: 8 }],
  ['margin', { top: '0', left: 'xl', bottom: 8, other: 'M' }, {}],
  ['margin', undefined, {}],
] as const)('%s of %o', (type, props, style) => {
  // The cast lets through props that the compiler would refuse, such as 8.
  expect(getSpacingStylesNext(props as SpacingProps, type)).toEqual(style);
});
