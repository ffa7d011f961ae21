/*
 * Sends the member to Twitter and tells the caller whether the connection was made. connect asks
 * the server for the address to open and pushes a web view with a redirect address; finish then
 * passes the address that comes back on to the server, closes this screen and calls onConnect with
 * true. A failure in connect calls onConnect with false, whereas one in finish is only reported,
 * and in both cases the screen stays open.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Column } from '@/kit/layout/Column';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { B1, H2 } from '@/kit/typography/texts';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { runAfterInteractions } from '@/platform/runAfterInteractions';

/** Some offers want the reply on Twitter too: the member lets the network post it there. */
export default function SupervelmTwitterConnectScreen({
  navigation,
  route,
}: RouteScreenProps<'SupervelmTwitterConnect'>) {
  const { api, i18n, log } = serviceLocator;
  const onConnect = route.params?.onConnect;
  const close = useCloseOnce();
  const report = (failure: unknown) => {
    if (isHandled(failure)) return;
    log.exception('[SupervelmTwitterConnect]', failure);
    showNotification(getErrorMessage(failure) || i18n.t('errorMessage'), 'warning');
  };

  /** The return address says to the server that the member has agreed. */
  const finish = async ({ url }: { url: string }) => {
    try {
      // The url has to begin with APP_API_URI, as redirectUrl does. Cutting that length off leaves
      // the path with its query, such as "api/v3/twitter/oauth-callback?oauth_token=a%2Fb".
      await api.get(url.slice(api.APP_API_URI.length));
    } catch (failure) {
      report(failure);
      return;
    }
    showNotification(i18n.t('supervelm.twitterConnect.connectSuccess'), 'success');
    close();
    // Comes after the closing, so that what the caller does next does not run into the transition.
    void runAfterInteractions(() => onConnect?.(true));
  };
  const connect = useSingleTap(async () => {
    try {
      const { authorization_url: url } = await api.get<{ authorization_url: string }>(
        'api/v3/twitter/request-oauth-token',
      );
      navigation.push('WebView', {
        url,
        redirectUrl: `${api.APP_API_URI}api/v3/twitter/oauth-callback`,
        // Not awaited: finish catches the failure of its request itself.
        onRedirect: (event) => void finish(event),
      });
    } catch (failure) {
      report(failure);
      onConnect?.(false);
    }
  });
  return (
    <Screen onlyTopEdge safe>
      <ScreenHeader back border title="Supervelm" />
      <Column flex space="L">
        <H2 accessibilityRole="header">
          {i18n.t('supervelm.twitterConnect.twitterPermission.title')}
        </H2>
        <B1 top="M">{i18n.t('supervelm.twitterConnect.twitterPermission.description')}</B1>
      </Column>
      <Button horizontal="L" mode="solid" onPress={connect} spinner type="action" vertical="L">
        {i18n.t('supervelm.twitterConnect.twitterPermission.connectTwitter')}
      </Button>
    </Screen>
  );
}
