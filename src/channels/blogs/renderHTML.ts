import { serviceLocator } from '@/foundation/container/serviceLocator';

/** The document in which a blog is shown. What its writer has put there shows, but runs nothing. */
export function renderHTML(html = ''): string {
  return `<!DOCTYPE html>
<html>
  <head>
    <meta charset="utf-8">
    <meta http-equiv="Content-Security-Policy" content="script-src 'none'; base-uri 'none'; form-action 'none'">
    <meta name="viewport" content="width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=no">
    <style>${getStyles()}</style>
  </head>
  <body>${wrapFrames(repairText(html)).replace(/<\/?(meta|base)\b[^>]*>/gi, '')}</body>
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
  if (!html.includes('<iframe')) return html;
  return html
    .replaceAll('<iframe', '<div class="iframewrapper"><iframe')
    .replaceAll('</iframe>', '</iframe></div>')
    .replaceAll('src="//', 'src="https://');
}

function getStyles(): string {
  const { styles } = serviceLocator;
  const primary = styles.getColor('PrimaryText');
  return `
    html, body {
      -webkit-touch-callout: none; -webkit-user-select: none; user-select: none;
      margin: 0; padding: 0; font-size: 12px; letter-spacing: 0; line-height: 20px;
      background: ${styles.getColor('PrimaryBackground')}; color: ${primary};
      overflow-wrap: break-word;
    }
    body { display: flow-root; overflow-y: hidden; }
    ::-webkit-scrollbar { width: 0; background: transparent; }
    br, p, ul, ol, h1, h2, h3, h4, h5 {
      font-family: Roboto, Helvetica, Arial, sans-serif;
      text-rendering: optimizeLegibility; -webkit-font-smoothing: antialiased;
    }
    br, ul, ol { font-size: 16px; font-weight: 400; color: ${styles.getColor('SecondaryText')}; }
    a { color: #4690D6; text-decoration: none; font-weight: 600; }
    p {
      font-size: 18px; line-height: 1.5; letter-spacing: -.004em; font-weight: 400;
      color: ${primary}; margin: 20px 0 .58em;
    }
    h1, h2, h3, h4, h5 { font-size: 24px; font-weight: 600; line-height: 1.1; color: ${primary}; }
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
