import type { ComponentType } from 'react';

import { ErrorBoundaryScreen, type ErrorBoundaryScreenProps } from './ErrorBoundaryScreen';

/** The screen in an error boundary that can leave it. Screens of the route table have theirs already. */
export function withErrorBoundaryScreen<Props extends object>(
  Screen: ComponentType<Props>,
  screenName = 'unknown screen',
): ComponentType<Props> {
  function WithErrorBoundaryScreen(props: Props) {
    const { navigation } = props as Pick<ErrorBoundaryScreenProps, 'navigation'>;
    return (
      <ErrorBoundaryScreen navigation={navigation} screenName={screenName}>
        <Screen {...props} />
      </ErrorBoundaryScreen>
    );
  }
  WithErrorBoundaryScreen.displayName = screenName;
  return WithErrorBoundaryScreen;
}
