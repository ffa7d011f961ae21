import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { ModalFullScreen } from '@/kit/screens/ModalFullScreen';
import { useSwipeArea } from '@/kit/sheets/useSwipeArea';
import { WebView } from '@/platform/WebView';

const HEADER_HEIGHT = 55;

const styles = StyleSheet.create({ page: { flex: 1 } });

/** The page of a provider that knows the members of a tenant's network. */
export default function OidcScreen({ route }: RouteScreenProps<'OidcLogin'>) {
  const { loginUrl } = route.params;
  const [isSigningIn, setSigningIn] = useState(false);
  useEffect(() => {
    if (isSigningIn) void signIn();
  }, [isSigningIn]);

  useSwipeArea(useSafeAreaInsets().top + HEADER_HEIGHT);

  // The network sends its visitor to the provider, who sends them back signed in.
  const onLoad = (reached: string) => {
    if (hostOf(reached) === hostOf(loginUrl)) setSigningIn(true);
  };

  return (
    <ModalFullScreen back>
      {!isSigningIn && (
        <WebView mayLoad={mayLoad} onLoad={onLoad} style={styles.page} url={loginUrl} />
      )}
    </ModalFullScreen>
  );
}

/** Pages of the network itself open in the app, above the login. */
function mayLoad(url: string): boolean {
  if (!url.startsWith(`${APP_URI}pages/`)) return true;
  serviceLocator.resolve('openURL').open(url);
  return false;
}

async function signIn(): Promise<void> {
  const { config, i18n, log, session } = serviceLocator;
  try {
    await session.addCookieSession();
    session.login();
    session.setSwitchingAccount(false);
  } catch (failure) {
    log.exception('[OidcScreen]', failure);
    showNotification(i18n.t('errorMessage'), 'danger');
    return;
  }
  // The member is signed in by now, whatever becomes of this.
  await config.update().catch((failure: unknown) => log.exception('[OidcScreen]', failure));
}

function hostOf(url: string): string | undefined {
  return URL.canParse(url) ? new URL(url).host : undefined;
}
