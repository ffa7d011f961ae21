/*
 * Ties one model event to the life of a component: an effect adds the listener and its cleanup
 * removes it, while the callback in between forwards to the handler of the latest render.
 */
import { useEffect } from 'react';
import useLatestCallback from 'use-latest-callback';

import type { BaseModel } from '@/models/entities/BaseModel';
import type { ModelEvents } from '@/models/entities/modelEvents';

/** Hears what the models tell all lists, as long as the component is shown. */
export function useModelEvent<Name extends keyof ModelEvents>(
  { events }: Pick<typeof BaseModel, 'events'>,
  name: Name,
  handler: (subject: Parameters<ModelEvents[Name]>[0]) => void,
): void {
  // Keeps one identity over all renders, so an inline handler does not make the effect subscribe
  // again.
  const onEvent = useLatestCallback(handler);
  useEffect(() => {
    const listener = (subject: Parameters<ModelEvents[Name]>[0]) => onEvent(subject);
    events.on(name, listener as never);
    return () => void events.off(name, listener as never);
  }, [events, name, onEvent]);
}
