import { useState } from 'react';

const KEY = Math.random().toString(36).slice(2);

/** So high that no text comes near it, and low enough for every phone to lay it out. */
const MAX_HEIGHT = 1_000_000;

/**
 * Begins the head of a page that others have written, for an `HtmlView`. No script runs in the page but
 * the one here, which tells how high it is and which link was tapped. The pictures of old pages come over https:
 * phones load none without it.
 */
export const PAGE_HEAD = `
    <meta charset="utf-8">
    <meta http-equiv="Content-Security-Policy" content="script-src 'nonce-${KEY}'; object-src 'none'; base-uri 'none'; form-action 'none'; upgrade-insecure-requests">
    <meta name="viewport" content="width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=no">
    <script nonce="${KEY}">{
      const tell = (news) => {
        const message = JSON.stringify({ key: '${KEY}', ...news });
        if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
        else parent.postMessage(message, '*');
      };
      document.addEventListener('click', (event) => {
        const link = event.target.closest('a, area');
        if (!link) return;
        event.preventDefault();
        const [, place] = /^#(.*)/.exec(link.getAttribute('href')) ?? [];
        if (place === undefined) tell({ link: link.href.baseVal ?? link.href });
        else document.getElementById(place)?.scrollIntoView();
      });
      // The view is as high as the page. What is as high as the view would make both grow for ever.
      const fix = (css) =>
        css.replace(/([\\d.]+)[dls]?v(h|b|min|max)\\b/g, (_, part) => (part * screen.height) / 100 + 'px');
      document.addEventListener('DOMContentLoaded', () => {
        for (const sheet of document.querySelectorAll('body style')) sheet.textContent = fix(sheet.textContent);
        for (const { style } of document.querySelectorAll('[style]')) style.cssText = fix(style.cssText);
        new ResizeObserver(() => tell({ height: document.body.scrollHeight })).observe(document.body);
      });
    }</script>`;

/** Follows what the page tells. */
export function useForeignPage(onLinkPress: (url: string) => void) {
  const [height, setHeight] = useState(1);
  const onMessage = (message: string) => {
    const news = read(message);
    // The sites that the page embeds can send messages too.
    if (news?.key !== KEY) return;
    if (news.height) setHeight(Math.min(news.height, MAX_HEIGHT));
    if (news.link) onLinkPress(news.link);
  };
  return { height, onMessage };
}

function read(message: string): { key?: string; height?: number; link?: string } | null {
  try {
    return JSON.parse(message);
  } catch {
    return null;
  }
}
