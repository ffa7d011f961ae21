import { CanceledError } from 'axios';
import { delay } from 'es-toolkit/promise/delay';

import { isApiError } from '@/foundation/errors/ApiError';
import { LoadGuard } from '../sessions/accountBoundary';
import { isUnanswered } from './isUnanswered';

/** In milliseconds, as the others. Gives what was sent before the question the time to arrive. */
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 5000;

/**
 * Asks until the server answers, or until another account uses the app.
 *
 * @param mostTries for what need not be known at any price
 */
export async function askServer<Answer>(
  question: () => Promise<Answer>,
  mostTries = Infinity,
): Promise<Answer> {
  const isWanted = new LoadGuard().start();
  for (let tries = 1; ; tries++) {
    await delay(Math.min(tries * FIRST_PAUSE, LONGEST_PAUSE));
    if (!isWanted()) throw new CanceledError();
    try {
      return await question();
    } catch (failure) {
      const isOver = !isUnanswered(failure) && !isInTrouble(failure);
      if (isOver || tries === mostTries) throw failure;
    }
  }
}

/** A server that fails to look has not said that there is nothing. */
function isInTrouble(failure: unknown): boolean {
  return isApiError(failure) && failure.status >= 500;
}
