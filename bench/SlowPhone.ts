import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { chromium, type BrowserContext, type CDPSession, type Page } from 'playwright-core';

import { findBrowser } from '../e2e/findBrowser';

const SLOWDOWN = 4;
const FLAGS = [
  '--disable-gpu',
  '--disable-background-networking',
  '--enable-precise-memory-info',
  '--js-flags=--expose-gc',
  '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1, EXCLUDE localhost',
];

/** Times are in microseconds. */
interface TraceEvent {
  name: string;
  ts: number;
  dur?: number;
  /** Of the processor, as opposed to the clock. */
  tdur?: number;
  pid: number;
  tid: number;
}

/** A phone-sized browser on a processor slowed to a quarter. It remembers earlier visits. */
export class SlowPhone {
  private constructor(
    readonly page: Page,
    private readonly cdp: CDPSession,
    private readonly context: BrowserContext,
    private readonly profile: string,
  ) {}

  static async start(): Promise<SlowPhone> {
    const profile = await mkdtemp(path.join(tmpdir(), 'velms-phone-'));
    const context = await chromium.launchPersistentContext(profile, {
      executablePath: findBrowser(),
      args: FLAGS,
      viewport: { width: 390, height: 844 },
      isMobile: true,
      hasTouch: true,
      locale: 'en-US',
    });
    const page = context.pages()[0] ?? (await context.newPage());
    const cdp = await context.newCDPSession(page);
    await cdp.send('Network.enable');
    await cdp.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    return new SlowPhone(page, cdp, context, profile);
  }

  /** Opens an address and tells what it took until the element was on the screen. */
  async open(url: string, selector: string) {
    const scripts = new Set<string>();
    let scriptBytes = 0;
    const onResponse = ({ requestId, type }: { requestId: string; type: string }) => {
      if (type === 'Script') scripts.add(requestId);
    };
    const onFinished = (event: { requestId: string; encodedDataLength: number }) => {
      if (scripts.has(event.requestId)) scriptBytes += event.encodedDataLength;
    };
    this.cdp.on('Network.responseReceived', onResponse);
    this.cdp.on('Network.loadingFinished', onFinished);
    const started = performance.now();
    await this.page.goto(url, { waitUntil: 'commit' });
    await this.page.locator(selector).first().waitFor();
    const milliseconds = Math.round(performance.now() - started);
    this.cdp.off('Network.responseReceived', onResponse);
    this.cdp.off('Network.loadingFinished', onFinished);
    return { milliseconds, scriptKilobytes: Math.round(scriptBytes / 1000) };
  }

  /** What the page's script holds after everything that can go has gone, in megabytes. */
  async measureMemory(): Promise<number> {
    await this.cdp.send('HeapProfiler.collectGarbage');
    const { usedSize } = await this.cdp.send('Runtime.getHeapUsage');
    return Number((usedSize / 1e6).toFixed(1));
  }

  /**
   * What each frame takes of the processor's time while something runs in the page, in milliseconds: of a
   * processor that is a quarter as fast as this one, whatever else this one is doing.
   */
  async measureFrames(run: () => Promise<unknown>): Promise<number[]> {
    const events: TraceEvent[] = [];
    const keep = ({ value }: { value: unknown[] }) => events.push(...(value as TraceEvent[]));
    this.cdp.on('Tracing.dataCollected', keep);
    await this.cdp.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await this.cdp.send('Tracing.start', {
      transferMode: 'ReportEvents',
      traceConfig: { includedCategories: ['toplevel', 'devtools.timeline'] },
    });
    await run();
    const isComplete = new Promise((resolve) => this.cdp.once('Tracing.tracingComplete', resolve));
    await this.cdp.send('Tracing.end');
    await isComplete;
    this.cdp.off('Tracing.dataCollected', keep);
    await this.cdp.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    return sumFrames(events).map((milliseconds) => milliseconds * SLOWDOWN);
  }

  async stop(): Promise<void> {
    await this.context.close();
    await rm(this.profile, { recursive: true, force: true });
  }
}

/** The processor's milliseconds for each frame, on the thread that draws the page. */
function sumFrames(events: TraceEvent[]): number[] {
  const drawn = events.filter(({ name }) => name === 'FireAnimationFrame').sort(byTime);
  const [first] = drawn;
  const tasks = events.filter(
    ({ name, pid, tid }) => name.endsWith('RunTask') && pid === first?.pid && tid === first.tid,
  );
  const frames = drawn.map(() => 0);
  let frame = -1;
  for (const { ts, dur = 0, tdur = 0 } of tasks.sort(byTime)) {
    // A frame begins with the task in which it is drawn, and has all that comes before the next.
    while (frame + 1 < drawn.length && drawn[frame + 1]!.ts < ts + dur) frame += 1;
    if (frame >= 0) frames[frame]! += tdur / 1000;
  }
  return frames;
}

const byTime = (a: TraceEvent, b: TraceEvent) => a.ts - b.ts;
