import type { CloseableModalProps } from './CloseableModal';
import { getUniSwapURL, type SwapAction } from './getUniSwapURL';
import { SwapWebViewModal } from './SwapWebViewModal';

interface UniswapWidgetProps extends Pick<CloseableModalProps, 'isVisible' | 'onCloseButtonPress'> {
  action?: SwapAction;
  /** Of the network's token. */
  tokenAddress: string;
}

/** Where tokens are traded, without leaving the app. */
export const UniswapWidget = ({
  action = 'swap',
  tokenAddress,
  ...modalProps
}: UniswapWidgetProps) => (
  <SwapWebViewModal {...modalProps} uri={getUniSwapURL(action, tokenAddress)} />
);
