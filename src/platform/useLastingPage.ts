import { useState } from 'react';

/** In milliseconds. A page that ends sooner would only do so again. */
const SHORT_LIFE = 5000;

/**
 * Phones end the pages of an app that is not in use, and leave a blank view. Answers the key of the view, which
 * then gives way to a new one, and what the view is to be given.
 */
export function useLastingPage() {
  const [start, begin] = useState(() => Date.now());
  const onEnd = () => {
    const now = Date.now();
    if (now - start > SHORT_LIFE) begin(now);
  };
  return [start, { onContentProcessDidTerminate: onEnd, onRenderProcessGone: onEnd }] as const;
}
