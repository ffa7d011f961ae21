import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { chromium, type BrowserContext, type CDPSession, type Page } from 'playwright-core';

import { findBrowser } from '../e2e/findBrowser';
import { sumFrames, sumTime, type TraceEvent } from './trace';

const SLOWDOWN = 4;
const FLAGS = [
  '--disable-gpu',
  '--disable-background-networking',
  '--enable-precise-memory-info',
  '--js-flags=--expose-gc',
  '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1, EXCLUDE localhost',
];

/** So long a page may take to show something, in milliseconds. */
const PATIENCE = 60_000;

/** In points a second. */
const FLING_SPEED = 4000;

declare global {
  interface Window {
    reportShown(payload: string): void;
  }
}

/**
 * A phone-sized browser that remembers earlier visits. It tells what a page takes on a processor a quarter
 * as fast as this one, reckoned from what the page takes of this one, whatever else that is doing.
 */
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
    await cdp.send('Page.enable');
    await cdp.send('Runtime.enable');
    await cdp.send('Runtime.addBinding', { name: 'reportShown' });
    return new SlowPhone(page, cdp, context, profile);
  }

  /** Opens an address and tells what it took until an element that a CSS selector finds could be read. */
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
    const { identifier } = await this.cdp.send('Page.addScriptToEvaluateOnNewDocument', {
      source: `(${reportWhenShown.toString()})(${JSON.stringify(selector)})`,
    });

    const events = await this.trace(async () => {
      await this.page.evaluate(() => console.timeStamp('opened'));
      const isShown = new Promise((resolve, reject) => {
        this.cdp.once('Runtime.bindingCalled', resolve);
        setTimeout(() => reject(new Error(`${url} does not show ${selector}`)), PATIENCE).unref();
      });
      await this.page.goto(url, { waitUntil: 'commit' });
      await isShown;
    });

    await this.cdp.send('Page.removeScriptToEvaluateOnNewDocument', { identifier });
    this.cdp.off('Network.responseReceived', onResponse);
    this.cdp.off('Network.loadingFinished', onFinished);
    return {
      milliseconds: Math.round(sumTime(events, 'opened', 'shown', SLOWDOWN)),
      scriptKilobytes: Math.round(scriptBytes / 1000),
    };
  }

  /** What the page's script holds after everything that can go has gone, in megabytes. */
  async measureMemory(): Promise<number> {
    await this.cdp.send('HeapProfiler.collectGarbage');
    const { usedSize } = await this.cdp.send('Runtime.getHeapUsage');
    return Number((usedSize / 1e6).toFixed(1));
  }

  /** What each frame takes of the processor's time while something runs in the page, in milliseconds. */
  async measureFrames(run: () => Promise<unknown>): Promise<number[]> {
    const frames = sumFrames(await this.trace(run));
    return frames.map((milliseconds) => milliseconds * SLOWDOWN);
  }

  /** Scrolls so many points like a quick finger, which does not wait for the page. */
  async fling(distance: number): Promise<void> {
    await this.cdp.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    await this.cdp.send('Input.synthesizeScrollGesture', {
      x: 195,
      y: 400,
      yDistance: -distance,
      speed: FLING_SPEED,
      gestureSourceType: 'mouse',
    });
    await this.cdp.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  }

  async stop(): Promise<void> {
    await this.context.close();
    await rm(this.profile, { recursive: true, force: true });
  }

  private async trace(run: () => Promise<unknown>): Promise<TraceEvent[]> {
    const events: TraceEvent[] = [];
    const keep = ({ value }: { value: unknown[] }) => {
      for (const event of value as TraceEvent[]) events.push(event);
    };
    this.cdp.on('Tracing.dataCollected', keep);
    await this.cdp.send('Tracing.start', {
      transferMode: 'ReportEvents',
      traceConfig: { includedCategories: ['toplevel', 'devtools.timeline'] },
    });
    await run();
    const isComplete = new Promise((resolve) => this.cdp.once('Tracing.tracingComplete', resolve));
    await this.cdp.send('Tracing.end');
    await isComplete;
    this.cdp.off('Tracing.dataCollected', keep);
    return events;
  }
}

/** Runs in the page from its start. Lists and cards are there some frames before they can be seen. */
function reportWhenShown(selector: string): void {
  void (async () => {
    for (;;) {
      await new Promise(requestAnimationFrame);
      for (const element of document.querySelectorAll<HTMLElement>(selector)) {
        const { top, bottom } = element.getBoundingClientRect();
        const isInView = top < innerHeight && bottom > 0 && element.innerText.trim() !== '';
        if (!isInView || !element.checkVisibility({ opacityProperty: true })) continue;
        // Once the frame is drawn.
        await new Promise((resolve) => setTimeout(resolve));
        console.timeStamp('shown');
        window.reportShown('');
        return;
      }
    }
  })();
}
