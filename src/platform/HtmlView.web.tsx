import { useEffect, useRef, useState } from 'react';
import useLatestCallback from 'use-latest-callback';

import type { HtmlViewProps } from './HtmlView';

/** A frame, whose links the app opens. What the frame embeds may run, but not lead the app away. */
export function HtmlView({ html, onLinkPress }: HtmlViewProps) {
  const [height, setHeight] = useState(1);
  const observer = useRef<ResizeObserver>(undefined);
  useEffect(() => () => observer.current?.disconnect(), []);

  const openLink = useLatestCallback((event: MouseEvent) => {
    const link = (event.target as Element).closest('a');
    if (!link) return;
    event.preventDefault();
    onLinkPress(link.href);
  });
  const watch = (page: Document) => {
    observer.current?.disconnect();
    observer.current = new ResizeObserver(() => setHeight(page.body.scrollHeight));
    observer.current.observe(page.body);
    page.addEventListener('click', openLink);
  };
  return (
    <iframe
      onLoad={({ currentTarget: { contentDocument } }) => contentDocument && watch(contentDocument)}
      sandbox="allow-same-origin allow-scripts allow-presentation"
      srcDoc={html}
      style={{ border: 'none', width: '100%', height }}
      title="Blog"
    />
  );
}
