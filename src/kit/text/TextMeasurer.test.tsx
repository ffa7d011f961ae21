/*
 * Checks that `measureHeights` rejects without a mounted `TextMeasurer`, and otherwise answers in
 * the order of the texts. The layouts are fired by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import { measureHeights, TextMeasurer } from './TextMeasurer';

const font = { width: 300, fontFamily: 'Roboto_400Regular', fontSize: 22 };
/**
 * A pattern, because an invisible character follows each text.
 */
const layOut = (text: RegExp, height: number) =>
  fireEvent(screen.getByText(text, { includeHiddenElements: true }), 'layout', {
    nativeEvent: { layout: { height } },
  });

test('tells the heights in the order of the texts, and again for the same ones', async () => {
  await expect(measureHeights({ ...font, texts: ['a'] })).rejects.toThrow();
  render(<TextMeasurer />);
  // The second round repeats texts and heights, and still has to answer.
  for (const height of [50, 50]) {
    let heights: Promise<number[]> | undefined;
    act(() => void (heights = measureHeights({ ...font, texts: ['one', 'two'] })));
    // The last text reports first, so the order of arrival cannot pass for the right one.
    layOut(/two/, height);
    layOut(/one/, 25);
    await expect(heights).resolves.toEqual([25, height]);
  }
});
