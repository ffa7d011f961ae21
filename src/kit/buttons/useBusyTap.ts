import { useRecycledState } from '../lists/useRecycledState';
import { useSingleTap } from './useSingleTap';

/** `useSingleTap` for a button that shows meanwhile that the server is being asked. */
export function useBusyTap<Arguments extends unknown[]>(
  onPress: (...args: Arguments) => Promise<unknown>,
  recyclerId?: unknown,
) {
  const [isBusy, setBusy] = useRecycledState(false, recyclerId);
  const press = useSingleTap(async (...args: Arguments) => {
    setBusy(true);
    await onPress(...args).finally(() => setBusy(false));
  }, recyclerId);
  return { isBusy, press };
}
