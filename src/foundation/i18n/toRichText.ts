import { cloneElement, type ReactElement, type ReactNode } from 'react';

import { fillText, type TextValues } from './texts';

/** The elements of a text by the name of their marker; a numbered marker goes by its number. */
export type TextElements = Readonly<Record<string, ReactElement>>;

const MARKER = /&\{(.+?)\}&|<([\w-]+) ?\/>|<(\d+)>(.*?)<\/\3>/g;

/**
 * Puts elements where a text marks their place: `&{name}&`, `<name />`, or `<0>words</0>` for an
 * element around these words. Values are filled in last, so that none can pass for a marker.
 */
export function toRichText(
  text: string,
  elements: TextElements,
  values: TextValues = {},
): ReactNode[] {
  const nodes: ReactNode[] = [];
  let end = 0;
  for (const match of text.matchAll(MARKER)) {
    const [marker, named, standing, numbered, words] = match;
    const element = elements[named ?? standing ?? numbered ?? ''];
    const content = words && fillText(words, values);
    nodes.push(fillText(text.slice(end, match.index), values));
    nodes.push(
      element
        ? cloneElement(element, { key: nodes.length }, ...(content ? [content] : []))
        : content,
    );
    end = match.index + marker.length;
  }
  nodes.push(fillText(text.slice(end), values));
  return nodes;
}
