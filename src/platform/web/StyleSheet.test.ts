/*
 * Checks that a style gets into the page's sheet only when it is read: `shown` is handed on and
 * its rule is there, while `hidden` is never read and leaves none.
 */
import StyleSheet from './StyleSheet';

it('writes a style into the page once it is used', () => {
  const styles = StyleSheet.create({ shown: { top: 71 }, hidden: { top: 72 } });
  expect(StyleSheet(styles.shown, { writingDirection: 'ltr' })).toEqual([expect.any(String), null]);
  const { textContent } = (
    StyleSheet as unknown as { getSheet(): { textContent: string } }
  ).getSheet();
  expect(textContent).toContain('top:71px');
  expect(textContent).not.toContain('top:72px');
});
