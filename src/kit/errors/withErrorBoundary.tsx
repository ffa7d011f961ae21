import type { ComponentType } from 'react';

import { ErrorBoundary } from './ErrorBoundary';

/** The component in an error boundary of its own. After a failure it is drawn again with other props. */
export function withErrorBoundary<Props extends object>(
  Component: ComponentType<Props>,
  message = '',
  textSmall = false,
): ComponentType<Props> {
  function WithErrorBoundary(props: Props) {
    return (
      <ErrorBoundary message={message} recyclingKey={props} textSmall={textSmall}>
        <Component {...props} />
      </ErrorBoundary>
    );
  }
  WithErrorBoundary.displayName = `withErrorBoundary(${Component.displayName ?? Component.name})`;
  return WithErrorBoundary;
}
