/*
 * Runs links of the three kinds, and some that look like them, through recognizeLink and compares
 * the whole result.
 */
import { networkHosts } from '../../../build.config';
import { recognizeLink } from './recognizeLink';

const youtube = { kind: 'youtube', videoId: 'dQw4w9WgXcQ' };

// A YouTube ID is eleven characters: what follows is dropped, and ten are no match. The last two
// rows take a configured stream address as it is and its bare origin, which has no slash at the
// end.
test.each([
  ['https://youtu.be/dQw4w9WgXcQ', youtube],
  ['HTTP://www.YouTube.com/embed/dQw4w9WgXcQ?start=3', youtube],
  ['youtube.com/watch?list=PL1&v=dQw4w9WgXcQ&t=3', youtube],
  ['https://youtu.be/dQw4w9WgXcQmore', youtube],
  ['https://youtu.be/dQw4w9WgXc', undefined],
  ['https://example.com/?next=https://youtu.be/dQw4w9WgXcQ', undefined],
  ['https://vimeo.com/7612/0a1B?share=copy', { kind: 'vimeo', videoId: '7612', hash: '0a1B' }],
  ['vimeo.com/7612', { kind: 'vimeo', videoId: '7612', hash: '' }],
  ['https://vimeo.com/staffpicks', undefined],
  [`${networkHosts.streamPlayers[1]}?v=f5ee`, { kind: 'stream', playbackId: 'f5ee' }],
  [
    `${new URL(networkHosts.streamPlayers[0]!).origin}?v=f5ee`,
    { kind: 'stream', playbackId: 'f5ee' },
  ],
])('%s', (url, link) => expect(recognizeLink(url)).toEqual(link));
