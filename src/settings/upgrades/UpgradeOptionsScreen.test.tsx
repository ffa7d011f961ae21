/*
 * Covers the upgrade page at two levels: the rendered screen with its retry after a failed
 * request, and the plain functions that read price texts, merge in configured prices and pick
 * icons.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import { iconMap } from './iconMap';
import { getPriceTextArray, parseData } from './parseData';
import UpgradeOptionsScreen from './UpgradeOptionsScreen';

const sandbox = sandboxFor('ada');
// The prices are read from the config, so it has to be there before a screen is rendered.
beforeAll(() => serviceLocator.config.update());
afterEach(() => jest.restoreAllMocks());

const Tested = () => (
  <QueryProvider>
    <UpgradeOptionsScreen />
  </QueryProvider>
);

test('shows every offer at the price of the day, once it can be loaded', async () => {
  sandbox.faults.add({ path: 'graphql', drop: true, times: 1 });
  renderOnStack(Tested);
  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText('Plans start at $5 a month');
  screen.getByText('From $50 a month, billed yearly');
  screen.getByText('Get Velms Pro');
  screen.getByText('Learn more');
});

// The marker may not span lines, so the third text stays whole. In the fourth, the match starts at
// the second line and the first is dropped.
test.each([
  ['From {{$7}} a month', ['From ', '7', ' a month']],
  ['{{ $7 }}', ['', ' 7 ']],
  ['Free {{for\nnow}}', ['Free {{for\nnow}}']],
  ['Per month\nfrom {{7}}', ['from ', '7']],
])('%j is read as %j', (text, parts) => expect(getPriceTextArray(text)).toEqual(parts));

// 50 a year is 50 / 12 a month. The hero takes the lowest price above zero, here the same one; an
// offer without a price gets no second element.
test.each([
  [{ zuro: { yearly: { usd: 50 } } }, ['4.166666666666667', '4.166666666666667', undefined]],
  [undefined, [undefined, undefined, undefined]],
])('with the prices %j', (upgrades, prices) => {
  jest
    .spyOn(serviceLocator.config, 'getSettings')
    .mockReturnValue({ nsfw_enabled: true, upgrades });
  const rows = (['hero', 'zuro', 'pro'] as const).map((cardId) => ({
    cardId,
    rowType: 'price' as const,
    displayText: 'From',
    iconId: null,
    iconSource: null,
  }));
  const { hero, zuro, pro } = parseData(rows);
  expect([hero, zuro, pro].map((card) => card?.priceTextArray?.[1])).toEqual(prices);
});

// In a plain object 'constructor' would find an inherited function.
test.each([
  [' palette ', 'creator'],
  ['constructor', 'boost'],
  [null, 'boost'],
])('the icon %j is %s', (iconId, name) => expect(iconMap(iconId)).toBe(name));
