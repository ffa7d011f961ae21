const listeners: (() => boolean)[] = [];

function askListeners(event: KeyboardEvent): void {
  if (event.key === 'Escape') listeners.findLast((listener) => listener());
}

/** The Escape key closes in a browser what the back button closes on a phone. */
export function onBackPress(listener: () => boolean): () => void {
  // When the key comes up, as React Native Web's own modals do: theirs is the last word on it.
  if (listeners.length === 0) window.addEventListener('keyup', askListeners);
  listeners.push(listener);
  return () => {
    listeners.splice(listeners.lastIndexOf(listener), 1);
    if (listeners.length === 0) window.removeEventListener('keyup', askListeners);
  };
}
