/*
 * Shows the boost whose guid is in the route, with states for loading and for a server that cannot
 * be reached. The hook does the fetching and tells whether the guid is a number at all; if it is
 * not, the screen closes itself.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { mayAnswerLater } from '@/network/changes/mayAnswerLater';
import { useTranslation } from '../useTranslation';
import { Boost } from './Boost';
import { useSingleBoost } from './useSingleBoost';

/** One boost of the member. */
export default observer(function SingleBoostConsoleScreen({
  route,
}: RouteScreenProps<'SingleBoostConsole'>) {
  const t = useTranslation();
  const { isGuid, boost, loading, error, retry } = useSingleBoost(route.params?.guid);

  const close = useCloseOnce();
  // Closing changes the navigation, which must not happen during a render, so it waits for the
  // effect.
  useEffect(() => {
    if (!isGuid) close();
  }, [isGuid, close]);

  // A boost that is there wins over loading, so it stays in view during another fetch. An error
  // for which mayAnswerLater is false leaves only the header, without a retry.
  return (
    <Screen onlyTopEdge safe scroll>
      <ScreenHeader back title={t('Boost')} />
      {boost ? (
        <Boost boost={boost} />
      ) : loading ? (
        <CenteredLoading />
      ) : (
        mayAnswerLater(error) && (
          <ErrorLoading message={serviceLocator.i18n.t('cantReachServer')} tryAgain={retry} />
        )
      )}
    </Screen>
  );
});
