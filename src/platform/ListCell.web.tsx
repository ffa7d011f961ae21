import { type CSSProperties, type ReactNode, type RefObject, useLayoutEffect } from 'react';

interface ListCellProps {
  ref: RefObject<HTMLDivElement | null>;
  /** Where the row stands. */
  style: CSSProperties;
  /** Takes the size of the row whenever it changes. */
  onLayout: (event: { nativeEvent: { layout: { width: number; height: number } } }) => void;
  children: ReactNode;
}

const listeners = new WeakMap<Element, ListCellProps['onLayout']>();

const observer = new ResizeObserver((entries) => {
  for (const { target } of entries) {
    const { clientWidth: width, clientHeight: height } = target;
    listeners.get(target)?.({ nativeEvent: { layout: { width, height } } });
  }
});

/**
 * The view of a list measures its place on the page by way of all that is around it, and holds up the
 * scrolling with each new row. The list asks for the size alone.
 */
export function ListCell({ ref, style, onLayout, children }: ListCellProps) {
  useLayoutEffect(() => {
    listeners.set(ref.current!, onLayout);
  }, [ref, onLayout]);
  useLayoutEffect(() => {
    const cell = ref.current!;
    observer.observe(cell);
    return () => observer.unobserve(cell);
  }, [ref]);

  return (
    <div ref={ref} style={{ display: 'flex', boxSizing: 'border-box', zIndex: 0, ...style }}>
      {children}
    </div>
  );
}
