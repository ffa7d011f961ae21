/*
 * Wraps a stack of its own in WalletTarget, whose value is the params this route was opened with,
 * such as the currency and section that the affiliate screen sends.
 */
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { ScreenStack, type StackRoutes } from '@/frame/navigation/ScreenStack';
import { WalletScreen, WalletTarget } from './WalletScreen';

const ROUTES: StackRoutes = { Wallet: { screen: WalletScreen as never }, CreditTransactions: {} };

/** The wallet, and what opens inside it. */
export default function WalletStack({ route }: RouteScreenProps<'Wallet'>) {
  return (
    <WalletTarget value={route.params}>
      <ScreenStack routes={ROUTES} />
    </WalletTarget>
  );
}
