import dayjs from 'dayjs';

import type { Storages } from '@/foundation/storages/Storages';
import { tryStorage } from '@/foundation/storages/tryStorage';

const CODE_KEY = 'referrer';
const TIME_KEY = 'referrer_ts';
const DAYS_TO_REMEMBER = 3;

/** A user name. Whoever writes a link writes this, and it goes into a header of every request. */
const CODE = /^[\w.-]{1,128}$/;

/** Remembers for a while who invited the member. */
export class ReferrerService {
  constructor(private readonly storages: Pick<Storages, 'app'>) {}

  /** Ignores what cannot be a code. */
  set(code: string): void {
    if (CODE.test(code)) this.write(code, Date.now());
  }

  clear(): void {
    this.write('', 0);
  }

  get(): string | undefined {
    const code = this.storages.app.getString(CODE_KEY);
    const time = this.storages.app.getNumber(TIME_KEY);
    if (code && time && dayjs().isAfter(dayjs(time).add(DAYS_TO_REMEMBER, 'day'))) {
      this.clear();
      return undefined;
    }
    return code || undefined;
  }

  private write(code: string, time: number): void {
    tryStorage(CODE_KEY, () => {
      this.storages.app.set(CODE_KEY, code);
      this.storages.app.set(TIME_KEY, time);
    });
  }
}
