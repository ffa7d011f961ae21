import { cloneElement, type ReactElement, useEffect } from 'react';

import { announce } from '@/platform/announcement';

interface SpokenProps {
  children: string;
  accessibilityLiveRegion?: 'polite';
}

/** Around a text that appears by itself: screen readers say it at once. */
export function LiveText({ children }: { children: ReactElement<SpokenProps> }) {
  const text = children.props.children;
  useEffect(() => announce(text), [text]);
  return cloneElement(children, { accessibilityLiveRegion: 'polite' });
}
