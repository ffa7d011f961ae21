import { NETWORK_TIMEOUT } from '@/foundation/config/constants';
import { isAbort } from '@/foundation/errors/isAbort';
import { NetworkError } from '@/foundation/errors/NetworkError';
import { askServer } from './askServer';
import { deliver } from './deliver';

/** After so many requests that never arrived, one after the other, a change counts as failed. */
const MOST_LOSSES = 3;

/** How to change a value on the server, and how to find out what it is there. */
export interface Remote<Value> {
  send(value: Value): Promise<unknown>;
  fetch(): Promise<Value>;
}

/**
 * Something that the server holds for the member: a vote, a subscription, a setting. It counts as changed
 * at once. Refused, the change is taken back. Unanswered, the server is asked what holds, and told again
 * if that is not what the member wants by then. It hears of one change at a time, since many of its
 * requests can only toggle.
 */
export class RemoteValue<Value> {
  /** What to show. */
  value: Value;
  private sending?: Promise<void>;

  /**
   * @param held what the server holds, as far as is known
   * @param heldSince when it said so, if that was an answer to a change
   */
  constructor(
    private held: Value,
    private heldSince = -Infinity,
  ) {
    this.value = held;
  }

  get isSettled(): boolean {
    return !this.sending;
  }

  /** Resolves once no change is under way, whatever came of it. */
  async settled(): Promise<void> {
    await this.sending?.catch(() => {});
  }

  /** Whether a record that came at that time may have been read before the last change. */
  isNewerThan(time: number): boolean {
    return !this.isSettled || time < this.heldSince + NETWORK_TIMEOUT;
  }

  /**
   * Fails if the server has refused the change, or could not be told of it. Answers whether it holds
   * something new; who changes the value once more meanwhile hears of neither.
   */
  async set(value: Value, remote: Remote<Value>): Promise<boolean> {
    this.value = value;
    if (this.sending) {
      await this.sending.catch(() => {});
      return false;
    }
    const { held } = this;
    this.sending = this.settle(remote);
    try {
      await this.sending;
      return this.held !== held;
    } finally {
      this.value = this.held;
      this.sending = undefined;
    }
  }

  private async settle({ send, fetch }: Remote<Value>): Promise<void> {
    let isInDoubt = false;
    const findOut = () => {
      isInDoubt = true;
      return fetch();
    };
    let losses = 0;
    while (this.held !== this.value) {
      if (losses === MOST_LOSSES) throw new NetworkError('The server does not answer');
      const sent = this.value;
      const change = async () => {
        await send(sent);
        // What was lost before may have arrived late, and a toggle would then have undone it.
        return isInDoubt ? askServer(fetch) : sent;
      };
      try {
        this.held = await deliver(change, findOut);
      } catch (failure) {
        // Who wants something else by now need not hear of it.
        if (this.value === sent || isAbort(failure)) throw failure;
        continue;
      }
      this.heldSince = Date.now();
      losses = this.held === sent ? 0 : losses + 1;
    }
  }
}
