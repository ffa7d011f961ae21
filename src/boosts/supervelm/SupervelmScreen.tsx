/*
 * Shows one offer: the one from the route's params if it came along, and the server's as soon as
 * useSupervelm has read it. Without either, a failure splits in two. A server that may answer
 * later gets a button to try again, while an offer that does not exist gives a toast and closes
 * the screen.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { mayAnswerLater } from '@/network/changes/mayAnswerLater';
import { SupervelmRequest } from './SupervelmRequest';
import { SupervelmRequestModel } from './SupervelmRequestModel';
import { useSupervelm } from './useSupervelm';

/** One offer for a paid reply. */
export default observer(function SupervelmScreen({
  route: { params },
}: RouteScreenProps<'Supervelm'>) {
  const [given] = useState(
    () => params.supervelmRequest && SupervelmRequestModel.checkOrCreate(params.supervelmRequest),
  );
  const { supervelm, loading, error, retry } = useSupervelm(params.guid);
  const request = supervelm ?? given;
  // An offer in view outweighs a failed read. While a new try is loading nothing counts as failed,
  // so the spinner shows instead of the old error.
  const hasFailed = !request && !loading && error !== null;
  const isUnreachable = hasFailed && mayAnswerLater(error);
  const isMissing = hasFailed && !isUnreachable;

  const close = useCloseOnce();
  // An effect, because a toast and a navigation must not happen during render.
  useEffect(() => {
    if (!isMissing) return;
    showNotification('Supervelm not found', 'danger');
    close();
  }, [isMissing, close]);

  return (
    <Screen onlyTopEdge safe scroll>
      <ScreenHeader back title="Supervelm" />
      {request ? (
        <SupervelmRequest request={request} />
      ) : isUnreachable ? (
        <ErrorLoading message={serviceLocator.i18n.t('cantReachServer')} tryAgain={retry} />
      ) : (
        <CenteredLoading />
      )}
    </Screen>
  );
});
