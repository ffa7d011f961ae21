import { type ComponentType, type PropsWithChildren, useEffect, useState } from 'react';

import { registerToast } from '@/foundation/toasts/showNotification';
import { runAfterInteractions } from '@/platform/runAfterInteractions';
import { untilActive } from '@/platform/untilActive';

/** The first posts come before this, in milliseconds. */
const DELAY = 5000;

const loadToastLayer = () => import('./ToastLayer');

/** Shows the toasts of the app above its screens. What draws them loads once the app has started. */
export function AppMessageProvider({ children }: PropsWithChildren) {
  const [ToastLayer, setToastLayer] = useState<ComponentType>();
  useEffect(() => {
    registerToast((toast) => {
      // What comes to nothing while the member is in another app would be gone before they are back.
      void Promise.all([loadToastLayer(), untilActive()]).then(([{ showToast, ToastLayer }]) => {
        setToastLayer(() => ToastLayer);
        showToast(toast);
      });
    });
    // The first toast may be that there is no network, and then a browser could not load it.
    const load = () => void loadToastLayer().catch(() => {});
    const timer = setTimeout(() => runAfterInteractions(load), DELAY);
    return () => clearTimeout(timer);
  }, []);
  return (
    <>
      {children}
      {ToastLayer && <ToastLayer />}
    </>
  );
}
