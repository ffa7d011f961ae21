import { spawn, type ChildProcess } from 'node:child_process';
import type { Readable, Writable } from 'node:stream';

import { findBrowser } from '../e2e/findBrowser';

interface Message {
  id?: number;
  result?: unknown;
  error?: { message: string };
}

/**
 * A browser that does no more than it is told. One that a testing tool starts keeps a record of all that
 * its pages load: taking notes costs them as much time as some of what they do themselves.
 */
export class DevTools {
  private readonly waiting = new Map<number, (message: Message) => void>();
  private sent = 0;
  private received = '';

  private constructor(private readonly browser: ChildProcess) {
    const answers = browser.stdio[4] as Readable;
    answers.setEncoding('utf8').on('data', (text: string) => this.receive(text));
  }

  static start(flags: readonly string[]): DevTools {
    const browser = spawn(findBrowser(), ['--remote-debugging-pipe', ...flags], {
      stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'],
    });
    return new DevTools(browser);
  }

  send<Result = unknown>(method: string, params: object = {}, sessionId?: string): Promise<Result> {
    const id = (this.sent += 1);
    const commands = this.browser.stdio[3] as Writable;
    commands.write(`${JSON.stringify({ id, method, params, sessionId })}\0`);
    return new Promise((resolve, reject) => {
      this.waiting.set(id, ({ result, error }) =>
        error ? reject(new Error(`${method}: ${error.message}`)) : resolve(result as Result),
      );
    });
  }

  async close(): Promise<void> {
    const hasEnded = new Promise((resolve) => this.browser.once('exit', resolve));
    await this.send('Browser.close');
    await hasEnded;
  }

  private receive(text: string): void {
    const messages = (this.received + text).split('\0');
    this.received = messages.pop()!;
    for (const message of messages.map((json) => JSON.parse(json) as Message)) {
      if (message.id) this.waiting.get(message.id)?.(message);
    }
  }
}
