/*
 * Checks which rows `mapModels` makes of each kind of edge, using hand-made nodes whose records
 * are JSON text, one of them cut off so that parsing throws. Posts are recognised by their guid,
 * other rows by their type name.
 */
import '@/registerServices';
import { mapModels } from './mapModels';

const post = (guid: string) => ({ id: guid, legacy: JSON.stringify({ guid, type: 'activity' }) });
const broken = { id: 'broken', legacy: '{"guid": ' };
/**
 * `more` is spread last, so the id of a post replaces the default one.
 */
const node = (__typename: string, more: object) => ({ node: { __typename, id: 'node', ...more } });

/**
 * The unreadable record stands in the middle to show that its neighbours keep their order.
 */
const highlights = node('FeedHighlightsConnection', {
  edges: [{ node: post('1') }, { node: broken }, { node: post('2') }],
});

beforeEach(() => jest.spyOn(console, 'error').mockImplementation());

test.each([
  ['a post', node('ActivityNode', post('1')), ['1']],
  ['a boosted post', node('BoostNode', post('1')), ['1']],
  ['a post that cannot be read', node('ActivityNode', broken), []],
  ['a post without a record', node('ActivityNode', { legacy: '' }), []],
  ['highlights', highlights, ['FeedHighlightsTitle', '1', '2', 'FeedHighlightsFooter']],
  ['no highlights', node('FeedHighlightsConnection', { edges: [] }), []],
  ['a heading', node('FeedHeaderNode', { text: 'More' }), ['FeedHeaderNode']],
  ['what is not known yet', node('FeedRiddleNode', {}), ['FeedRiddleNode']],
])('%s', (_, edge, rows) => {
  const shown = mapModels(edge).map((item) => ('guid' in item ? item.guid : item.__typename));
  expect(shown).toEqual(rows);
});

test('dismissed highlights stay away', () => {
  expect(mapModels(highlights, [], true)).toEqual([]);
});

// Arrays must match in length here, so the broken node has to be gone, not merely empty.
test('channels and groups that can be read are recommended', () => {
  const [recommended] = mapModels(
    node('PublisherRecsConnection', {
      edges: [
        { publisherNode: { id: 'u', legacy: '{"guid":"1","type":"user","username":"ada"}' } },
        { publisherNode: broken },
        { publisherNode: { id: 'g', legacy: '{"guid":"2","type":"group","name":"Bread"}' } },
      ],
    }),
  );
  expect(recommended).toMatchObject({ edges: [{ username: 'ada' }, { name: 'Bread' }] });
});

// Both calls share one array: the second finds the key there and adds nothing.
test('the server is told once of each notice', () => {
  const delivered: string[] = [];
  const notice = node('FeedNoticeNode', { key: 'verify-email' });
  mapModels(notice, delivered);
  mapModels(notice, delivered);
  expect(delivered).toEqual(['verify-email']);
});
