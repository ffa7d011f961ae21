/*
 * Asks for leave to track on iOS and, after a refusal, opts the member out of analytics on the
 * device first and then in the stored settings.
 */
import { IS_IOS, TRACKING_TRANSPARENCY_ENABLED } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { askForTrackingPermission } from '@/platform/trackingPermission';

/** Whoever does not want to be tracked is not counted by our own analytics either. */
export async function requestTrackingPermission(): Promise<void> {
  if (!TRACKING_TRANSPARENCY_ENABLED || !IS_IOS) return;
  const { config, log, resolve } = serviceLocator;
  try {
    const isGranted = await askForTrackingPermission();
    // Only a plain false on both sides goes on. Settings that are not loaded give undefined, which
    // returns here too.
    if (isGranted !== false || config.getSettings()?.posthog?.opt_out !== false) return;
    resolve('analytics').setOptOut(true);
    await resolve('settingsApi').submitSettings({ opt_out_analytics: true });
  } catch (failure) {
    log.error('Failed to request tracking permissions', failure);
  }
}
