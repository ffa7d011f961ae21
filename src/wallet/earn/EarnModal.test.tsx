/*
 * Checks which entries the earn card lists for different build settings, that the pool widget
 * opens and closes, and how the Uniswap addresses end. The constants module is mocked so that each
 * test can switch features through mockSwitches.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import type * as constants from '@/foundation/config/constants';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import EarnModal from './EarnModal';
import { getUniSwapURL } from './getUniSwapURL';

/**
 * The prefix "mock" is required: Jest moves jest.mock above the imports and lets its factory refer
 * only to outside variables named this way.
 */
let mockSwitches: Partial<typeof constants> = {};
jest.mock('@/foundation/config/constants', () => {
  const actual = jest.requireActual<typeof constants>('@/foundation/config/constants');
  // Looks the switches up at each access instead of copying them once, so a test can change them
  // after EarnModal has been imported. It works because the component reads the constants while
  // rendering.
  return new Proxy(actual, {
    get: (_, name) => ({ ...actual, ...mockSwitches })[name as keyof typeof constants],
  });
});

jest.mock('@/platform/WebView', () => ({ WebView: () => null }));

sandboxFor('ada');

afterEach(() => {
  mockSwitches = {};
});

/**
 * In the order of the screen. The first two belong to the upper section and the last two to the
 * resources, so own.slice(2) below stands for the resources alone.
 */
const own = ['Create content', 'Refer', 'Track your earnings', 'View analytics'];
const plans = ['Upgrade to Velms+', 'Upgrade to Velms Pro'];

test.each<[string, Partial<typeof constants>, string[]]>([
  ['our own network', {}, [...own, ...plans]],
  [
    'the blockchain',
    { LIQUIDITY_ENABLED: true, ONCHAIN_ENABLED: true },
    ['Add liquidity', 'Create content', 'Refer', 'Transfer on-chain', ...own.slice(2), ...plans],
  ],
  [
    'a store',
    { GOOGLE_PLAY_STORE: true },
    [...own.filter((x) => !x.startsWith('Track')), ...plans],
  ],
  ['a tenant', { PRO_ZURO_SUBSCRIPTION_ENABLED: false }, own],
])('the build for %s lists what it has', (_, switches, titles) => {
  mockSwitches = switches;
  renderOnStack(EarnModal);
  const buttons = screen.getAllByRole('button');
  // The count catches an entry that should be absent; the loop then checks each title at its
  // place. For the blockchain build that makes 4 + 2 + 2 = 8 buttons.
  expect(buttons).toHaveLength(titles.length);
  titles.forEach((name, place) => expect(buttons[place]).toHaveTextContent(new RegExp(`${name}`)));
});

test('the pool opens over the card, and closes again', () => {
  mockSwitches = { LIQUIDITY_ENABLED: true };
  renderOnStack(EarnModal);
  // The widget's close button is the sign that it is open, so it must be missing before the press
  // and after closing.
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  fireEvent.press(screen.getByText('Add liquidity'));
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
});

test.each([
  ['swap', /\/#\/swap\?outputCurrency=0xabc$/],
  ['add', /\/#\/add\/ETH\/0xabc$/],
] as const)('the address to %s', (action, address) => {
  expect(getUniSwapURL(action, '0xabc')).toMatch(address);
});
