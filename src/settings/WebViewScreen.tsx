import { useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { B1 } from '@/kit/typography/texts';
import { useReconnect } from '@/network/connectivity/useReconnect';
import { WebView } from '@/platform/WebView';

const styles = themedStyleSheet({
  page: ['flexContainer'],
  cover: [
    'bgSecondaryBackground',
    StyleSheet.absoluteFill,
    { alignItems: 'center', justifyContent: 'center' },
  ],
});

/** A page of the web, or a task there that is done once the page leads to a certain address. */
export default function WebViewScreen({ route }: Partial<RouteScreenProps<'WebView'>>) {
  const close = useCloseOnce();
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const isDone = useRef(false);
  const [attempt, tryAgain] = useReducer((count: number) => count + 1, 0);
  // As a tab the screen is never left, and would stay without its page.
  useReconnect(() => {
    if (state !== 'failed') return;
    setState('loading');
    tryAgain();
  });
  if (!route?.params) return null;

  const { url, headers, redirectUrl, onRedirect } = route.params;
  const onNavigation = (reached: string) => {
    // A page is reported at its start and at its end, and others may follow while the screen closes.
    if (!redirectUrl || isDone.current || !reached.startsWith(redirectUrl)) return;
    isDone.current = true;
    onRedirect?.({ url: reached });
    close();
  };
  return (
    <Screen hasMaxWidth={false}>
      <WebView
        key={attempt}
        headers={headers}
        onError={() => setState('failed')}
        onLoad={() => setState('loaded')}
        onNavigation={onNavigation}
        style={styles.page}
        url={url}
      />
      {state !== 'loaded' && (
        <View style={styles.cover}>
          {state === 'loading' ? (
            <CenteredLoading />
          ) : (
            <B1>{serviceLocator.i18n.t('failedTryAgain')}</B1>
          )}
        </View>
      )}
    </Screen>
  );
}
