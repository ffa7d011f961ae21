import { type CSSProperties, type ReactNode, type TouchEvent, useRef } from 'react';

const box: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  // The browser still scrolls where there is a picture, but does not enlarge the page.
  touchAction: 'pan-y',
};

/** The library for gestures gets ready for each picture of a feed, long before anybody touches it. */
export function PinchableView({ children }: { children: ReactNode }) {
  /** Between the two fingers as they came down. */
  const startDistance = useRef<number>(undefined);

  const start = ({ currentTarget: element, touches }: TouchEvent<HTMLElement>) => {
    if (touches.length !== 2) return;
    const { distance, x, y } = measure(touches);
    const { left, top } = element.getBoundingClientRect();
    startDistance.current = distance;
    element.style.transition = '';
    element.style.transformOrigin = `${x - left}px ${y - top}px`;
  };
  const enlarge = ({ currentTarget: element, touches }: TouchEvent<HTMLElement>) => {
    if (!startDistance.current || touches.length !== 2) return;
    const scale = measure(touches).distance / startDistance.current;
    element.style.transform = `scale(${Math.max(1, scale)})`;
  };
  const release = ({ currentTarget: element }: TouchEvent<HTMLElement>) => {
    if (!startDistance.current) return;
    startDistance.current = undefined;
    element.style.transition = 'transform 300ms';
    element.style.transform = '';
  };

  return (
    <div
      onTouchCancel={release}
      onTouchEnd={release}
      onTouchMove={enlarge}
      onTouchStart={start}
      style={box}
    >
      {children}
    </div>
  );
}

/** How far two fingers are apart, and the point between them. */
function measure(touches: TouchEvent['touches']) {
  const { clientX: x1, clientY: y1 } = touches[0]!;
  const { clientX: x2, clientY: y2 } = touches[1]!;
  return { distance: Math.hypot(x2 - x1, y2 - y1), x: (x1 + x2) / 2, y: (y1 + y2) / 2 };
}
