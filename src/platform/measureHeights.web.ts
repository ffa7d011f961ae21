import type { MeasuredTexts } from './measureHeights';

/** The height that each text takes when it is laid out at a width. */
export async function measureHeights({ texts, width, fontFamily, fontSize }: MeasuredTexts) {
  const box = document.createElement('div');
  Object.assign(box.style, {
    position: 'absolute',
    visibility: 'hidden',
    width: `${width}px`,
    font: `${fontSize}px ${fontFamily}`,
    whiteSpace: 'pre-wrap',
    overflowWrap: 'break-word',
  });
  document.body.append(box);
  try {
    return texts.map((text) => {
      // A line that has just begun takes its height too.
      box.textContent = text.endsWith('\n') ? `${text} ` : text;
      return box.getBoundingClientRect().height;
    });
  } finally {
    box.remove();
  }
}
