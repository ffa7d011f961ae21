/*
 * Shows a document in a sandboxed frame as high as useForeignPage says, and hands it the messages
 * that the frame posts to the window.
 */
import { useEffect, useRef } from 'react';
import useLatestCallback from 'use-latest-callback';

import { useForeignPage } from './foreignPage';
import type { HtmlViewProps } from './HtmlView';

/** A frame. What it embeds may run, but not lead the app away. */
export function HtmlView({ html, onLinkPress }: HtmlViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const { height, onMessage } = useForeignPage(onLinkPress);
  const listen = useLatestCallback(({ source, data }: MessageEvent) => {
    // The window also hears other frames and itself; only what this frame's own page has sent may
    // pass.
    if (source === frame.current?.contentWindow) onMessage(data);
  });
  useEffect(() => {
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [listen]);
  return (
    <iframe
      ref={frame}
      sandbox="allow-same-origin allow-scripts allow-presentation"
      srcDoc={html}
      style={{ border: 'none', width: '100%', height }}
      title="Blog"
    />
  );
}
