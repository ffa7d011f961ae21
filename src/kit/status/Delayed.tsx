import { type ReactNode, useEffect, useState } from 'react';

export interface DelayedProps {
  children?: ReactNode;
  /** In milliseconds; 0 leaves out the first frame alone. */
  delay?: number;
}

/** Keeps heavy content back until the screen or sheet around it is open. */
export function Delayed({ children, delay = 200 }: DelayedProps) {
  const [firstDelay] = useState(delay);
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), firstDelay);
    return () => clearTimeout(timer);
  }, [firstDelay]);
  return isShown ? children : null;
}
