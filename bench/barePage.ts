/*
 * Serves posts as bare HTML from a local server, a page at a time. The root address answers with
 * the whole document and the first page in it; the script there then asks for /1, /2 and so on as
 * the reader scrolls, and appends each section it gets. The caller has to close the server.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { encode } from 'html-entities';

import type { ActivityRecord } from '../sandbox/data/records';

/** As in the app. */
export const PAGE_LENGTH = 12;

/**
 * The browser skips the content of sections out of view. Each counts as 5000px high until it has
 * been drawn, and then keeps its last real height, so the scroll range stays steady.
 */
const STYLE = `
body { margin: 0; font: 15px/1.35 sans-serif }
section { content-visibility: auto; contain-intrinsic-size: auto 5000px }
article { padding: 12px; border-bottom: 1px solid #ddd }
p { margin: 4px 0 8px }
img { width: 100%; height: auto }
footer { display: flex; justify-content: space-between }`;

/** Adds the next posts before the reader gets to the end. */
const SCRIPT = `
const feed = document.querySelector('main');
let page = 1;
let isLoading = false;
addEventListener('scroll', async () => {
  if (isLoading || feed.getBoundingClientRect().bottom > 6 * innerHeight) return;
  isLoading = true;
  const posts = await (await fetch('/' + page++)).text();
  feed.insertAdjacentHTML('beforeend', posts);
  isLoading = !posts;
}, { passive: true });`;

/** Posts as plain text and pictures, to learn what the browser itself needs for them. */
export async function serveBarePage(posts: ActivityRecord[]) {
  const server = createServer(({ url = '/' }, response) => {
    response.setHeader('content-type', 'text/html; charset=utf-8');
    if (url === '/favicon.ico') response.end();
    else if (url === '/') response.end(writeDocument(writePage(posts, 0)));
    else response.end(writePage(posts, Number(url.slice(1))));
  });
  // Port 0 lets the system pick a free one, which can be read only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return { url: `http://127.0.0.1:${port}/`, close: () => server.close() };
}

const writeDocument = (page: string) => `<!doctype html>
<meta name="viewport" content="width=device-width"><title>Posts</title><style>${STYLE}</style>
<main>${page}</main><script>${SCRIPT}</script>`;

/**
 * Counts from 0: of 30 posts, page 2 holds the last six. Page 3 gives no section, and that empty
 * answer stops the script from asking again.
 */
function writePage(posts: ActivityRecord[], page: number): string {
  const shown = posts.slice(page * PAGE_LENGTH, (page + 1) * PAGE_LENGTH);
  return shown.length ? `<section>${shown.map(writePost).join('')}</section>` : '';
}

/**
 * Names and texts are encoded, so a "<" in a post stays text. A quoted post adds its message and
 * pictures, but not what it quotes itself.
 */
function writePost(post: ActivityRecord): string {
  const counts = [post['thumbs:up:count'], post['comments:count'], post.revelms, post.impressions];
  const quoted = post.revelm_object;
  return `<article data-testid="post"><b>${encode(post.ownerObj.name)}</b><p>${encode(`${post.title} ${post.message}`)}</p>
${picturesOf(post).join('')}${quoted ? `<p>${encode(quoted.message)}</p>${picturesOf(quoted).join('')}` : ''}
<footer>${counts.map((count) => `<span>${count}</span>`).join('')}</footer></article>`;
}

/**
 * An empty list gives no picture, even if there is a thumbnail.
 */
function picturesOf({ custom_data, thumbnail_src }: ActivityRecord): string[] {
  if (!Array.isArray(custom_data)) return thumbnail_src ? [writePicture(thumbnail_src)] : [];
  return custom_data.map(({ src, width, height }) => writePicture(src, width, height));
}

/**
 * The style sets the real size; these numbers give the ratio, which holds the place before a
 * picture loads. At 366px wide, 16 by 9 keeps about 206px free.
 */
const writePicture = (src: string, width = '16', height = '9') =>
  `<img src="${src}" width="${width}" height="${height}" alt="" loading="lazy">`;
