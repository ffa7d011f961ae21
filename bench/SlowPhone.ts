import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { setTimeout as delay } from 'node:timers/promises';

import { DevTools } from './DevTools';

const SLOWDOWN = 4;
const FLAGS = [
  '--headless=new',
  '--no-sandbox',
  '--no-first-run',
  '--disable-gpu',
  '--disable-background-networking',
  '--lang=en-US',
  '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1, EXCLUDE localhost',
];
const SCREEN = { width: 390, height: 844, deviceScaleFactor: 1, mobile: true };

/** So long a page may take to show something, in milliseconds. */
const PATIENCE = 60_000;

/** What a page may do once its first screen is there, in milliseconds. */
const SETTLING = 4000;

/** In points a second. */
const FLING_SPEED = 4000;

/** Between two keys of somebody who types fast, in milliseconds. */
const KEY_PAUSE = 80;

declare global {
  interface Window {
    shownAt?: number;
    frameTimes: number[];
  }
}

/**
 * A phone-sized browser on a processor a quarter as fast as this one. Its times are real ones, so nothing
 * else may keep this machine busy.
 */
export class SlowPhone {
  private constructor(
    private readonly profile: string,
    private readonly browser: DevTools,
    private readonly session: string,
  ) {}

  static async start(): Promise<SlowPhone> {
    return SlowPhone.launch(await mkdtemp(path.join(tmpdir(), 'velms-phone-')));
  }

  private static async launch(profile: string): Promise<SlowPhone> {
    const browser = DevTools.start([...FLAGS, `--user-data-dir=${profile}`]);
    const { targetId } = await browser.send<{ targetId: string }>('Target.createTarget', {
      url: 'about:blank',
    });
    const { sessionId } = await browser.send<{ sessionId: string }>('Target.attachToTarget', {
      targetId,
      flatten: true,
    });
    const phone = new SlowPhone(profile, browser, sessionId);
    await phone.send('Page.enable');
    await phone.send('Emulation.setDeviceMetricsOverride', SCREEN);
    await phone.send('Emulation.setTouchEmulationEnabled', { enabled: true });
    // Without a mouse, which would hover over all that is scrolled past the corner where it rests.
    await phone.send('Emulation.setEmitTouchEventsForMouse', {
      enabled: true,
      configuration: 'mobile',
    });
    await phone.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    return phone;
  }

  /** Opens an address and tells how long it took until an element that a CSS selector finds could be read. */
  async open(url: string, selector: string): Promise<number> {
    const watcher = await this.prepare(watchForElement, selector);
    await this.send('Page.navigate', { url });
    const end = Date.now() + PATIENCE;
    let shownAt: number | undefined;
    while (!shownAt) {
      if (Date.now() > end) throw new Error(`${url} does not show ${selector}`);
      await delay(100);
      shownAt = await this.run(() => window.shownAt);
    }
    await this.send('Page.removeScriptToEvaluateOnNewDocument', watcher);
    await delay(SETTLING);
    return Math.round(shownAt);
  }

  /** Runs a function in the page, which sees nothing but its argument. */
  async run<Argument, Result>(
    task: (argument: Argument) => Result | Promise<Result>,
    argument?: Argument,
  ): Promise<Result> {
    const { result, exceptionDetails } = await this.send<{
      result: { value: Result };
      exceptionDetails?: { exception?: { description: string } };
    }>('Runtime.evaluate', {
      expression: writeCall(task, argument),
      awaitPromise: true,
      returnByValue: true,
    });
    if (exceptionDetails) throw new Error(exceptionDetails.exception?.description);
    return result.value;
  }

  /** Runs a function in every page that is opened from now on, before the page's own scripts. */
  prepare<Argument>(
    task: (argument: Argument) => void,
    argument: Argument,
  ): Promise<{ identifier: string }> {
    return this.send('Page.addScriptToEvaluateOnNewDocument', {
      source: writeCall(task, argument),
    });
  }

  /** What the page's script holds after everything that can go has gone, in megabytes. */
  async measureMemory(): Promise<number> {
    await this.send('HeapProfiler.collectGarbage');
    const { usedSize } = await this.send<{ usedSize: number }>('Runtime.getHeapUsage');
    return Number((usedSize / 1e6).toFixed(1));
  }

  /** How long each frame stands while a function runs in the page, in milliseconds. */
  async measureFrames<Argument>(
    task: (argument: Argument) => Promise<void>,
    argument: Argument,
  ): Promise<number[]> {
    await this.run(recordFrames);
    await this.run(task, argument);
    return this.run(() => window.frameTimes);
  }

  /** Scrolls so many points like a quick finger, which does not wait for the page. */
  async fling(distance: number): Promise<void> {
    await this.send('Input.synthesizeScrollGesture', {
      x: 195,
      y: 400,
      yDistance: -distance,
      speed: FLING_SPEED,
      gestureSourceType: 'mouse',
    });
  }

  /** Taps what a CSS selector finds, once it has come to rest. */
  async tap(selector: string): Promise<void> {
    const point = await this.run(findRestingPlace, selector);
    await this.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [point] });
    await this.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  }

  /** Types like a quick hand, which does not wait for the page. */
  async type(text: string): Promise<void> {
    for (const key of text) {
      void this.press({ key, text: key });
      await delay(KEY_PAUSE);
    }
  }

  /** Empties the field and pastes a text. What a page already shows would cost it nothing. */
  async paste(text: string): Promise<void> {
    await this.run((copied) => {
      addEventListener(
        'copy',
        (event) => {
          event.preventDefault();
          event.clipboardData!.setData('text/plain', copied!);
        },
        { once: true },
      );
    }, text);
    await this.press({ key: 'a', commands: ['selectAll'] });
    await this.press({ key: 'c', commands: ['copy'] });
    await this.press({ key: 'Backspace', commands: ['deleteBackward'] });
    await delay(SETTLING);
    await this.press({ key: 'v', commands: ['paste'] });
    await delay(SETTLING);
  }

  /** A phone that remembers the visits of this one, which it replaces. */
  async restart(): Promise<SlowPhone> {
    await this.browser.close();
    return SlowPhone.launch(this.profile);
  }

  async stop(): Promise<void> {
    await this.browser.close();
    await rm(this.profile, { recursive: true, force: true, maxRetries: 3 });
  }

  private async press(key: { key: string; text?: string; commands?: string[] }): Promise<void> {
    await this.send('Input.dispatchKeyEvent', { type: 'keyDown', ...key });
    await this.send('Input.dispatchKeyEvent', { type: 'keyUp', key: key.key });
  }

  private send<Result>(method: string, params?: object): Promise<Result> {
    return this.browser.send(method, params, this.session);
  }
}

const writeCall = <Argument>(task: (argument: Argument) => unknown, argument?: Argument) =>
  `(${task.toString()})(${JSON.stringify(argument)})`;

/** Runs in the page from its start. Lists and cards are there some frames before they can be seen. */
function watchForElement(selector: string): void {
  void (async () => {
    while (!window.shownAt) {
      await new Promise(requestAnimationFrame);
      for (const element of document.querySelectorAll<HTMLElement>(selector)) {
        const { top, bottom } = element.getBoundingClientRect();
        const isInView = top < innerHeight && bottom > 0 && element.innerText.trim() !== '';
        if (!isInView || !element.checkVisibility({ opacityProperty: true })) continue;
        // Once the frame is drawn, and before what the page has put off until then.
        await scheduler.postTask(() => {}, { priority: 'user-blocking' });
        window.shownAt = performance.now();
        return;
      }
    }
  })();
}

/** Runs in the page. */
function recordFrames(): void {
  window.frameTimes = [];
  void (async () => {
    for (let before = performance.now(); ;) {
      const now = await new Promise(requestAnimationFrame);
      window.frameTimes.push(Math.round(now - before));
      before = now;
    }
  })();
}

/** Runs in the page. */
async function findRestingPlace(selector?: string): Promise<{ x: number; y: number }> {
  for (let before = ''; ;) {
    await new Promise((resolve) => setTimeout(resolve, 200));
    const box = document.querySelector(selector!)?.getBoundingClientRect();
    if (box?.width && before === JSON.stringify(box)) {
      return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
    }
    before = JSON.stringify(box ?? '');
  }
}
