/*
 * Pins down, with one row for each kind of post, which fields of a record end up as title and
 * body. The record passes through ActivityModel.create first, so the way the model gets its text
 * from the message is tested along with it.
 */
import { ActivityModel } from '@/models/entities/ActivityModel';

import { getPostText } from './getPostText';

// The row of 100,000 brackets is there for speed: with no tag ever closed, nothing is removed.
test.each([
  [
    'a post',
    { title: 'Soup &amp; bread', message: ' Tonight &lt;3 ' },
    'Soup & bread',
    'Tonight <3',
  ],
  ['the same words twice', { title: 'Soup', message: 'Soup ' }, 'Soup', ''],
  [
    'a link with a card',
    { link_title: 'News', perma_url: 'https://example.com', message: 'Read' },
    '',
    'Read',
  ],
  ['a blog', { subtype: 'blog', title: 'Soup', description: 'Long' }, 'Soup', ''],
  [
    'a video',
    { custom_type: 'video', title: '<b>Sea</b>', message: 'Look<br/>here' },
    'Sea',
    'Lookhere',
  ],
  [
    'a video with a thousand brackets',
    { custom_type: 'video', title: 'Sea', message: '<'.repeat(100_000) },
    'Sea',
    '<'.repeat(100_000),
  ],
  ['a sound', { custom_type: 'audio', title: 'Song', message: 'Mine' }, '', 'Mine'],
])('%s', (_kind, record, title, body) => {
  expect(getPostText(ActivityModel.create(record))).toEqual({ title, body });
});
