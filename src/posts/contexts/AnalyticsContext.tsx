import { createContext, type ComponentType, type ReactNode, useContext, useMemo } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AnalyticsContext as Context } from '@/frame/analytics/AnalyticsService';

/** What a place adds to the contexts around it. Keep it the same object while nothing changes. */
export type OwnContexts = Context | readonly Context[] | null | undefined;

const AnalyticsContext = createContext<Context[]>([]);

export interface AnalyticsProviderProps {
  context: OwnContexts;
  children?: ReactNode;
}

/** Clicks inside are recorded under these contexts, after those from further out. */
export function AnalyticsProvider({ context, children }: AnalyticsProviderProps) {
  const outer = useAnalyticsContext();
  const contexts = useMemo(() => (context ? outer.concat(context) : outer), [outer, context]);
  return <AnalyticsContext.Provider value={contexts}>{children}</AnalyticsContext.Provider>;
}

export function useAnalyticsContext(): Context[] {
  return useContext(AnalyticsContext);
}

export function useAnalytics() {
  const contexts = useAnalyticsContext();
  return useMemo(
    () => ({
      contexts,
      trackClick: (ref: string) => serviceLocator.resolve('analytics').trackClick(ref, contexts),
    }),
    [contexts],
  );
}

/** Gives a component contexts of its own. What makes them runs at every drawing, and may use hooks. */
export function withAnalyticsContext<Props extends object>(
  useOwnContexts: (props: Props) => OwnContexts,
) {
  return (Component: ComponentType<Props>): ComponentType<Props> => {
    function WithAnalyticsContext(props: Props) {
      return (
        <AnalyticsProvider context={useOwnContexts(props)}>
          <Component {...props} />
        </AnalyticsProvider>
      );
    }
    WithAnalyticsContext.displayName = `withAnalyticsContext(${Component.displayName ?? Component.name})`;
    return WithAnalyticsContext;
  };
}
