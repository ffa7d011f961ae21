/*
 * Checks that refusing to be tracked also opts the member out of the analytics.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { askForTrackingPermission } from '@/platform/trackingPermission';
import { sandboxFor } from '../../../testing/sandboxFor';
import { requestTrackingPermission } from './requestTrackingPermission';

jest.mock('@/platform/trackingPermission', () => ({ askForTrackingPermission: jest.fn() }));
// Both switches are forced on, whatever the platform of the test run.
jest.mock('@/foundation/config/constants', () => ({
  ...jest.requireActual('@/foundation/config/constants'),
  IS_IOS: true,
  TRACKING_TRANSPARENCY_ENABLED: true,
}));

sandboxFor();

// Without an answer, `undefined`, the member stays counted; only a clear no opts out.
test.each([
  [undefined, false],
  [true, false],
  [false, true],
])('allowed to track: %p, opted out of the analytics: %p', async (isGranted, optedOut) => {
  jest.mocked(askForTrackingPermission).mockResolvedValue(isGranted);
  await requestTrackingPermission();
  // Fetches the settings anew, so that the check does not rest on a local change.
  await serviceLocator.config.update();
  expect(serviceLocator.config.settings?.posthog?.opt_out).toBe(optedOut);
});
