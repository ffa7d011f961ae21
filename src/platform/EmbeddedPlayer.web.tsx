/*
 * Shows another site's player in a frame and posts each new command to it, addressed to the origin
 * of its URL: a page of another origin would not receive it.
 */
import { useEffect, useRef } from 'react';

import type { EmbeddedPlayerProps } from './EmbeddedPlayer';

export function EmbeddedPlayer({ url, command }: EmbeddedPlayerProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useEffect(() => {
    if (command) frame.current?.contentWindow?.postMessage(command, new URL(url).origin);
  }, [command, url]);
  return (
    <iframe
      ref={frame}
      allow="autoplay; fullscreen"
      allowFullScreen
      src={url}
      style={{ border: 'none', width: '100%', height: '100%' }}
      title={url}
    />
  );
}
