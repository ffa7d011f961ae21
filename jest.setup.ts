import 'react-native-gesture-handler/jestSetup';
import { configure, render } from '@testing-library/react-native';
import { createElement } from 'react';
import { View } from 'react-native';
import { setUpTests } from 'react-native-reanimated';
import type { ReactTestInstance } from 'react-test-renderer';

setUpTests();
// A busy machine may take longer than a second for what a test waits for.
configure({ asyncUtilTimeout: 10_000 });

// Jest would describe an element with all that React knows of it, for a second at each look of `waitFor`.
const { root, unmount } = render(createElement(View));
Object.assign(Object.getPrototypeOf(root), {
  toJSON(this: ReactTestInstance) {
    const texts = this.children.filter((child) => typeof child === 'string');
    return [this.type, this.props.accessibilityLabel, ...texts].filter(Boolean).join(' ');
  },
});
unmount();

jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock('@/platform/keyValueStore');
jest.mock('@/platform/networkState');
// No test looks at glyphs: every font is there from the start.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }));
jest.mock('@/platform/cookies');
jest.mock('@/platform/crashReporter');
jest.mock('@/platform/productAnalytics');
jest.mock('@/platform/imageCache');
jest.mock('@/platform/ImageManipulatorService');
jest.mock('@/platform/pushNotifications');
jest.mock('@/platform/systemVolume');
jest.mock('@/platform/keepAwake');
jest.mock('@/platform/audioPlayer');
jest.mock('@/platform/documentFolder');

/** Where a test starts its sandbox. Test files run side by side, each in a process of its own. */
process.env.EXPO_PUBLIC_API_URL = `http://127.0.0.1:${10_000 + (process.pid % 20_000)}/`;
