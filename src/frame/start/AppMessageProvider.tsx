import { type ComponentType, type PropsWithChildren, useEffect, useState } from 'react';

import { registerToast } from '@/foundation/toasts/showNotification';

/** Shows the toasts of the app above its screens. What draws them loads with the first one. */
export function AppMessageProvider({ children }: PropsWithChildren) {
  const [ToastLayer, setToastLayer] = useState<ComponentType>();
  useEffect(() => {
    registerToast((toast) => {
      void import('./ToastLayer').then(({ showToast, ToastLayer }) => {
        setToastLayer(() => ToastLayer);
        showToast(toast);
      });
    });
  }, []);
  return (
    <>
      {children}
      {ToastLayer && <ToastLayer />}
    </>
  );
}
