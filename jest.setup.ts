import 'react-native-gesture-handler/jestSetup';
import { setUpTests } from 'react-native-reanimated';

setUpTests();

jest.mock('@/platform/keyValueStore');
jest.mock('@/platform/networkState');
jest.mock('@/platform/cookies');

/** Where a test starts its sandbox: test files run side by side, so each worker has a port of its own. */
process.env.EXPO_PUBLIC_API_URL = `http://127.0.0.1:${8800 + Number(process.env.JEST_WORKER_ID)}/`;
