import { PixelRatio, Platform } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { PAGE_HEAD } from '@/platform/foreignPage';

/**
 * The frames that a writer embeds may run, but open nothing, ask nothing and use neither camera nor
 * microphone. Of an attribute that comes twice the first one counts.
 */
const FRAME =
  '<iframe sandbox="allow-scripts allow-same-origin allow-presentation" allow="encrypted-media; fullscreen; picture-in-picture"';

/** Never changes the face of a text that is being read. */
const FONT =
  'https://fonts.googleapis.com/css2?family=Roboto:wght@300;400;500;600;700;800&display=optional';

/**
 * The document in which a blog is shown. What its writer has put there shows, but runs nothing.
 *
 * @param html nothing for a blog that is locked
 */
export function renderHTML(html?: string | null): string {
  // Nothing is taken out: what stood around it could make up such a tag anew.
  const body = wrapFrames(repairText(html ?? '')).replace(/<(?=(meta|base)\b)/gi, '<x-');
  return `<!DOCTYPE html>
<html>
  <head>${PAGE_HEAD}
    <style>${getStyles()}</style>
  </head>
  <body>${body}
    <link rel="stylesheet" href="${FONT}">
  </body>
</html>`;
}

/** Some bodies come with each byte of their UTF-8 as a character. */
function repairText(html: string): string {
  const text = html.trim();
  const codes = Array.from(text, (character) => character.codePointAt(0)!);
  if (codes.some((code) => code > 0xff)) return html;
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(Uint8Array.from(codes));
  } catch {
    return html;
  }
}

function wrapFrames(html: string): string {
  if (!/<iframe/i.test(html)) return html;
  return html
    .replace(/<iframe/gi, `<div class="iframewrapper">${FRAME}`)
    .replace(/<\/iframe[^>]*>/gi, '$&</div>')
    .replaceAll('src="//', 'src="https://');
}

function getStyles(): string {
  const { styles } = serviceLocator;
  // In pages, an iPhone leaves the letters as they are, however large its member has them elsewhere.
  const scale = Platform.OS === 'ios' ? PixelRatio.getFontScale() : 1;
  const primary = styles.getColor('PrimaryText');
  return `
    html, body {
      -webkit-touch-callout: none; -webkit-user-select: none; user-select: none;
      margin: 0; padding: 0; font-size: ${12 * scale}px; letter-spacing: 0; line-height: ${20 * scale}px;
      background: ${styles.getColor('PrimaryBackground')}; color: ${primary};
      overflow-wrap: break-word;
    }
    body { position: relative; display: flow-root; overflow-y: hidden; }
    ::-webkit-scrollbar { width: 0; background: transparent; }
    br, p, ul, ol, h1, h2, h3, h4, h5 {
      font-family: Roboto, Helvetica, Arial, sans-serif;
      text-rendering: optimizeLegibility; -webkit-font-smoothing: antialiased;
    }
    br, ul, ol { font-size: ${16 * scale}px; font-weight: 400; color: ${styles.getColor('SecondaryText')}; }
    a { color: #4690D6; text-decoration: none; font-weight: 600; }
    p {
      font-size: ${18 * scale}px; line-height: 1.5; letter-spacing: -.004em; font-weight: 400;
      color: ${primary}; margin: 20px 0 .58em;
    }
    h1, h2, h3, h4, h5 { font-size: ${24 * scale}px; font-weight: 600; line-height: 1.1; color: ${primary}; }
    ul, ol { margin: 0 0 .5em 1em; padding-left: 1em; }
    li { margin-bottom: .5em; }
    blockquote { margin: 20px 0 20px 1em; }
    .iframewrapper { position: relative; width: 100%; height: 0; padding-bottom: 56.25%; }
    .iframewrapper iframe { position: absolute; top: 0; left: 0; }
    iframe { width: 100% !important; height: 100% !important; border: none; }
    img { display: block; max-width: 100%; height: auto; }
    .medium-insert-embeds { width: 100%; }
    .medium-insert-embeds figure { margin: 0; }
  `;
}
