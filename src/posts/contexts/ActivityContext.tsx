import { createContext, type ComponentType, useContext } from 'react';

import { useRemade } from '@/kit/layout/useRemade';

/** How a post behaves where it stands. */
export interface ActivityBehaviour {
  /** How many voted against it is not shown. */
  quietDownvote?: boolean;
}

export const ActivityContext = createContext<ActivityBehaviour>({});

export function useActivityContext(): ActivityBehaviour {
  return useContext(ActivityContext);
}

/** Tells the parts of a post how it behaves. Asks anew only when it shows another post. */
export function withActivityContext<Props extends { entity: object }>(
  getBehaviour: (props: Props) => ActivityBehaviour,
) {
  return (Component: ComponentType<Props>): ComponentType<Props> => {
    function WithActivityContext(props: Props) {
      const behaviour = useRemade(() => getBehaviour(props), [props.entity]);
      return (
        <ActivityContext.Provider value={behaviour}>
          <Component {...props} />
        </ActivityContext.Provider>
      );
    }
    WithActivityContext.displayName = `withActivityContext(${Component.displayName ?? Component.name})`;
    return WithActivityContext;
  };
}
