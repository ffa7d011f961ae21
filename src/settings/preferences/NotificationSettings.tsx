/*
 * Frames a page of notification settings and picks between its rows, a spinner and a button to try
 * again. What it shows depends on `settings` alone, which the caller takes from a store that
 * `load` fills.
 */
import { type ReactNode, useEffect, useRef } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { Empty } from '@/kit/status/Empty';
import { H4 } from '@/kit/typography/texts';
import { useRenewedSession } from '@/network/sessions/useRenewedSession';

interface NotificationSettingsProps {
  /** Empty while they load, nothing if they could not be loaded. */
  settings: readonly unknown[] | undefined;
  /**
   * Called without a catch, so a failure should show in `settings` and not as a rejection.
   */
  load: () => Promise<void>;
  children: ReactNode;
}

/** The page of what the member wants to be told, once that has loaded. */
export function NotificationSettings({ settings, load, children }: NotificationSettingsProps) {
  const { i18n } = serviceLocator;
  // Holds the props of the first render, so the effect loads once at most and a failed attempt
  // does not start the next.
  const first = useRef({ settings, load }).current;
  useEffect(() => {
    if (!first.settings) void first.load();
  }, [first]);
  useRenewedSession(() => {
    if (!settings) void load();
  });

  // An empty array falls through to the spinner, and undefined to the button.
  if (settings?.length) return <Screen scroll>{children}</Screen>;
  return (
    <Screen>
      {settings ? (
        <CenteredLoading />
      ) : (
        <Empty title={i18n.t('cantLoad')}>
          <Button onPress={load} top="L">
            {i18n.t('tryAgain')}
          </Button>
        </Empty>
      )}
    </Screen>
  );
}

export const NotificationsHeading = ({ children }: { children: string }) => (
  <H4 accessibilityRole="header" bottom="M" color="secondary" font="medium" horizontal="L" top="XL">
    {children}
  </H4>
);
