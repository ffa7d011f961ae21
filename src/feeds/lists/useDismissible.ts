import { useLegacyStores } from '@/models/stores/getStores';

/** For observers: whether the member has closed something lately, and how to close it. */
export function useDismissible(id: string) {
  const { dismissal } = useLegacyStores();
  return { isDismissed: dismissal.isDismissed(id), dismiss: () => dismissal.dismiss(id) };
}
