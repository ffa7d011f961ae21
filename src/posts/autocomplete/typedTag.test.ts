/*
 * Checks how the word at the caret is found and then replaced. Each row gives a marked text, the
 * expected query and the marked result, so one table covers both functions; rows with undefined
 * end after the search.
 */
import { findTypedTag, replaceTypedTag } from './typedTag';

// "|" is the caret.
test.each([
  ['a name at the end', 'Hello @an|', '@an', 'Hello @annabel |'],
  ['a name after a line break', 'Hello\n@an|', '@an', 'Hello\n@annabel |'],
  ['a caret inside the word', '@an|na, come', '@an', '@annabel |, come'],
  ['a name with other characters', '@an_n.a-b|', '@an_n.a-b', '@annabel |'],
  ['such characters after the caret', '@an|_n.a-b. Yes', '@an', '@annabel |. Yes'],
  ['the name of another network', 'cc @an|na@home.example!', '@an', 'cc @annabel |!'],
  ['marks of the sentence', '@an|... and you?', '@an', '@annabel |... and you?'],
  ['an accented tag', 'so #ét|é!', '#ét', 'so #annabel |!'],
  ['a sign alone', 'Hello @|', undefined, undefined],
  ['an address', 'ann@exam|', undefined, undefined],
  ['a word without a sign', '@anna hello|', undefined, undefined],
])('%s', (_, marked, query, replaced) => {
  const caret = marked.indexOf('|');
  const text = marked.replace('|', '');
  const tag = findTypedTag(text, { start: caret });
  expect(tag?.query).toBe(query);
  if (!tag) return;
  const result = replaceTypedTag(text, tag, 'annabel');
  expect(`${result.text.slice(0, result.caret)}|${result.text.slice(result.caret)}`).toBe(replaced);
});

// String.replace would expand "$&" and "$'" in a replacement string. Here they have to come out
// literally.
test('without a selection the caret is at the end, and names are taken as they are', () => {
  const tag = findTypedTag('Hello #mo')!;
  expect(replaceTypedTag('Hello #mo', tag, "$&$'").text).toBe("Hello #$&$' ");
});
