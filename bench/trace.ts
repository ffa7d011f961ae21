/** What a page's thread did. Times are in microseconds. */
export interface TraceEvent {
  name: string;
  ts: number;
  dur?: number;
  /** Of the processor, as opposed to the clock. */
  tdur?: number;
  pid: number;
  tid: number;
  args?: { data?: { message?: string } };
}

/**
 * How long it took from one mark of the page to another, in milliseconds, on a processor that is so many
 * times slower: what the page's thread computes takes longer, and what it waits for does not.
 */
export function sumTime(events: TraceEvent[], from: string, to: string, slowdown: number): number {
  const start = findMark(events, from);
  const end = findMark(events, to);
  let time = end.ts - start.ts;
  for (const { ts, dur = 0, tdur = 0 } of findTasks(events, end)) {
    if (ts >= start.ts && ts < end.ts) time += slowdown * tdur - dur;
  }
  return time / 1000;
}

/** The processor's milliseconds for each frame, on the thread that draws the page. */
export function sumFrames(events: TraceEvent[]): number[] {
  const drawn = events.filter(({ name }) => name === 'FireAnimationFrame').sort(byTime);
  const frames: number[] = [];
  let next = 0;
  for (const { ts, dur = 0, tdur = 0 } of findTasks(events, drawn[0])) {
    // A frame begins with the task in which it is drawn, and has all that comes before the next.
    const isDrawing = next < drawn.length && drawn[next]!.ts < ts + dur;
    while (next < drawn.length && drawn[next]!.ts < ts + dur) next += 1;
    if (isDrawing) frames.push(0);
    if (frames.length > 0) frames[frames.length - 1]! += tdur / 1000;
  }
  return frames;
}

function findMark(events: TraceEvent[], mark: string): TraceEvent {
  const found = events.find(
    ({ name, args }) => name === 'TimeStamp' && args?.data?.message === mark,
  );
  if (!found) throw new Error(`The page did not say when it was ${mark}`);
  return found;
}

/** All that ran on the thread of an event, in order. */
function findTasks(events: TraceEvent[], of?: TraceEvent): TraceEvent[] {
  return events
    .filter(({ name, pid, tid }) => name.endsWith('RunTask') && pid === of?.pid && tid === of.tid)
    .sort(byTime);
}

const byTime = (a: TraceEvent, b: TraceEvent) => a.ts - b.ts;
