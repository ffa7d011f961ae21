import { serviceLocator } from '@/foundation/container/serviceLocator';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ErrorLoading } from '@/kit/status/ErrorLoading';

export interface FeedListFooterProps {
  loading: boolean;
  /** Anything but nothing: it has failed. */
  error?: unknown;
  reload: () => void;
}

/** Below the last row of a feed. */
export function FeedListFooter({ loading, error, reload }: FeedListFooterProps) {
  if (loading) return <CenteredLoading />;
  return error ? (
    <ErrorLoading message={serviceLocator.i18n.t('cantLoad')} tryAgain={reload} />
  ) : null;
}
