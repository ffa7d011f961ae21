import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type SharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { configureLayoutAnimation } from './animations';
import { QUICK } from './useButtonMotion';

const SHRUNK_SCALE = 0.6;

/** The text of a label that holds nothing but text. */
function getText(label: ReactNode): string | undefined {
  const parts = [label].flat();
  const isText = parts.every((part) => typeof part === 'string' || typeof part === 'number');
  return isText ? parts.join('') : undefined;
}

/**
 * The label to draw: when its text changes, the old one shrinks before the new one takes its place.
 * Other labels change at once, since an element that is drawn anew says nothing about a change.
 */
export function useButtonLabel(
  label: ReactNode,
  scale: SharedValue<number>,
  isAnimated: boolean,
): ReactNode {
  const text = getText(label);
  const latestText = useRef(text);
  latestText.current = text;
  const [shownText, setShownText] = useState(text);
  const isChange = Boolean(isAnimated && text && shownText);

  useEffect(() => {
    const showLatest = () => {
      if (isChange) configureLayoutAnimation();
      setShownText(latestText.current);
    };
    if (text === shownText) return;
    if (!isChange) {
      showLatest();
      return;
    }
    scale.set(
      withTiming(SHRUNK_SCALE, QUICK, (isFinished) => {
        // A press may have taken over the scale; the label must change all the same.
        if (isFinished) scale.set(withSpring(1));
        scheduleOnRN(showLatest);
      }),
    );
  }, [text, shownText, isChange, scale]);

  return isChange ? shownText : label;
}
