import { debounce } from 'es-toolkit/function/debounce';
import { runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ActivityModel } from './ActivityModel';
import { renewStoredChange } from './storedChanges';

/** How long a post must stay on the screen to be worth a live connection, in milliseconds. */
const SETTLING_TIME = 1000;

/** Keeps the votes of a post up to date while it is on the screen. */
export class PostMetrics {
  private leave?: () => void;

  constructor(private readonly post: ActivityModel) {}

  readonly follow = debounce(() => this.join(), SETTLING_TIME);

  stop(): void {
    this.follow.cancel();
    // Another list may show the same post: only what was joined here may be left.
    this.leave?.();
    this.leave = undefined;
  }

  private join(): void {
    if (this.leave) return;
    const { socket } = serviceLocator;
    const { metricsRoom } = this.post;
    socket.join(metricsRoom).subscribe(metricsRoom, this.update);
    this.leave = () => socket.leave(metricsRoom).unsubscribe(metricsRoom, this.update);
  }

  private readonly update = (json: string): void => {
    const { log } = serviceLocator;
    log.log('[ActivityModel] metrics update', json);
    try {
      const metrics = JSON.parse(json) as Record<string, unknown>;
      runInAction(() => {
        for (const name of ['thumbs:up:count', 'thumbs:down:count'] as const) {
          const count = metrics[name];
          if (typeof count === 'number') this.post[name] = count;
        }
      });
      renewStoredChange(this.post, metrics);
    } catch (failure) {
      log.error('[ActivityModel] metrics update', failure, json);
    }
  };
}
