import { debounce } from 'es-toolkit/function/debounce';
import { delay } from 'es-toolkit/promise/delay';

import {
  IS_TENANT,
  RATING_APP_SCORE_THRESHOLD,
  STORE_REVIEW_LINK,
  USAGE_SCORES,
} from '@/foundation/config/constants';
import type { LogService } from '@/foundation/log/LogService';
import type { Storages } from '@/foundation/storages/Storages';
import { tryStorage } from '@/foundation/storages/tryStorage';
import { runAfterInteractions } from '@/platform/runAfterInteractions';
import { openStoreReview } from '@/platform/storeReview';

const SCORE_KEY = 'APP_SCORES';
const LAST_PROMPT_KEY = 'STORE_RATING_LAST_PROMPTED_AT';
const FEEDBACK_FORM =
  process.env.EXPO_PUBLIC_FEEDBACK_FORM ?? 'https://survey.velms.example/app-feedback';

/** In milliseconds. */
const TIME_BETWEEN_PROMPTS = 120 * 24 * 60 * 60 * 1000;
const PROMPT_DELAY = 500;
const SAVE_DELAY = 2000;

/** Asks members who use the app a lot, and have just done something they like, to rate it. */
export class StoreRatingService {
  private score: number;
  private lastPrompt: number | undefined;
  /** From the moment it is decided to ask until the member has answered. */
  private isPrompting = false;

  private readonly saveScore = debounce(
    () => tryStorage(SCORE_KEY, () => this.storages.app.set(SCORE_KEY, this.score)),
    SAVE_DELAY,
  );

  constructor(
    private readonly storages: Pick<Storages, 'app'>,
    private readonly log: Pick<LogService, 'exception'>,
  ) {
    this.score = storages.app.getNumber(SCORE_KEY) ?? 0;
    this.lastPrompt = storages.app.getNumber(LAST_PROMPT_KEY);
  }

  /** Whether the member uses the app enough, and was not asked of late. */
  get shouldPrompt(): boolean {
    const wasAskedOfLate =
      this.lastPrompt !== undefined && Date.now() - this.lastPrompt < TIME_BETWEEN_PROMPTS;
    return !wasAskedOfLate && this.score > RATING_APP_SCORE_THRESHOLD;
  }

  /** Counts what the member has done; after a pleasant event it may ask. */
  track(event: keyof typeof USAGE_SCORES, mayPrompt = false): void {
    if (IS_TENANT) return;
    const scoreBefore = this.score;
    this.score += USAGE_SCORES[event];
    if (mayPrompt && this.shouldPrompt) void this.promptSoon();
    else if (scoreBefore <= RATING_APP_SCORE_THRESHOLD) this.saveScore();
  }

  /** Asks, and takes the member where the answer leads. */
  async prompt(): Promise<void> {
    const { rateApp } = await import('./rateApp');
    const isPleased = await rateApp();
    const now = Date.now();
    this.lastPrompt = now;
    tryStorage(LAST_PROMPT_KEY, () => this.storages.app.set(LAST_PROMPT_KEY, now));
    if (isPleased) await this.redirectToStore();
    else if (isPleased === false) await this.openFeedbackForm();
  }

  redirectToStore(): Promise<void> {
    return openStoreReview(STORE_REVIEW_LINK);
  }

  async openFeedbackForm(): Promise<void> {
    const { openLinkInInAppBrowser } = await import('../links/openLinkInInAppBrowser');
    await openLinkInInAppBrowser(FEEDBACK_FORM);
  }

  private async promptSoon(): Promise<void> {
    // A second vote meanwhile must not open a second sheet.
    if (this.isPrompting) return;
    this.isPrompting = true;
    try {
      await delay(PROMPT_DELAY);
      await new Promise<void>((resolve) => runAfterInteractions(resolve));
      await this.prompt();
    } catch (failure) {
      this.log.exception('[StoreRatingService]', failure);
    } finally {
      this.isPrompting = false;
    }
  }
}
