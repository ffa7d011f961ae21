/*
 * Checks how a blog's body becomes a page, how a blog is found, completed and unlocked, and how
 * its card shows the title. The fetching tests work on the posts and members that the sandbox
 * holds, so they look up a stored blog first and compare with its fields. The body cases need no
 * stored blog: they hand text straight to renderHTML.
 */
import { render, screen } from '@testing-library/react-native';

import { BlogModel } from '@/models/entities/BlogModel';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { BlogCard } from './BlogCard';
import { fetchBlog, getGivenBlog } from './fetchBlog';
import { renderHTML } from './renderHTML';

const sandbox = sandboxFor('ada');
/**
 * Cuts out what stands between the body tag and the stylesheet link after it, so that the cases
 * compare the blog's own part and not the styles.
 */
const getBody = (html: string | null) => /<body>([^]*)\n *<link/.exec(renderHTML(html))?.[1];

test.each<[string, string | null, unknown]>([
  ['no text', null, ''],
  ['bytes that came as characters', ' <p>caf\u00c3\u00a9</p> ', '<p>café</p>'],
  ['characters that are none', ' <p>café</p> ', ' <p>café</p> '],
  ['characters beyond them', ' “café” ', ' “café” '],
  ['pictures of no frame', '<img src="//a.example/b">', '<img src="//a.example/b">'],
  [
    'what would lead away',
    '<me<meta>ta><META http-equiv=refresh',
    '<me<x-meta>ta><x-META http-equiv=refresh',
  ],
  [
    'frames',
    '<IFRAME allow="camera" src="//a.example"></IFRAME>',
    expect.stringMatching(
      /^<div class="iframewrapper"><iframe sandbox="[a-z -]+" allow="[a-z; -]+" allow="camera" src="https:\/\/a.example"><\/IFRAME><\/div>$/,
    ),
  ],
])('a blog with %s', (_, html, body) => {
  // Besides plain strings, toEqual takes the matcher of the frames case, which leaves the exact
  // lists of permissions open.
  expect(getBody(html)).toEqual(body);
});

test('a blog is found by its address, and completed where only its card is known', async () => {
  const stored = sandbox.state.posts.all().find(({ subtype }) => subtype === 'blog')!;
  const { guid, title } = stored;
  // What follows the last hyphen is taken as the guid, so the words before it may have hyphens
  // themselves.
  const named = await fetchBlog({ slug: `a-few-words-${guid}` });
  expect(named).toMatchObject({ title, description: expect.stringContaining('<p>') });

  const card = getGivenBlog({ blog: { guid, title } })!;
  // The same object has to come back: a card is updated in place, so whoever holds it gets the
  // text too.
  expect(await fetchBlog({}, card)).toBe(card);
  expect(card.description).toBe(named.description);
  // A link can bring only a string here, and a string is no blog.
  expect(getGivenBlog({ blog: '../me' as never })).toBeUndefined();
});

test('a blog that the member has paid for opens once', async () => {
  const { members, posts } = sandbox.state;
  const blog = posts.all().find(({ subtype }) => subtype === 'blog')!;
  // Takes over the threshold of a post that has a price, which makes this blog a paid one.
  blog.wire_threshold = posts.all().find(({ wire_threshold: price }) => price)!.wire_threshold;
  members.lookUp('ada')!.zuro = true;
  const { description, paywall } = await fetchBlog({ guid: blog.guid });
  expect({ description, paywall }).toEqual({
    description: expect.stringContaining('<p>'),
    paywall: '',
  });
  expect(screens.push).not.toHaveBeenCalled();
});

test('a card has its title on one line, and without a title none', () => {
  const owner = { ownerObj: { guid: '1', username: 'grace' }, time_created: '1700000000' };
  render(
    <BlogCard entity={BlogModel.create({ ...owner, guid: '2', title: ' Of\nsun &amp; stars ' })} />,
  );
  // The entity is decoded, the outer spaces go, and the line break inside becomes a space.
  expect(screen.getByText('Of sun & stars')).toBeTruthy();
  screen.rerender(<BlogCard entity={{ ...owner, guid: '3' }} />);
  expect(screen.getByText('grace')).toBeTruthy();
});
