import { CanceledError } from 'axios';
import { delay } from 'es-toolkit/promise/delay';

import { LoadGuard } from '../sessions/accountBoundary';
import { mayAnswerLater } from './mayAnswerLater';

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
      if (!mayAnswerLater(failure) || tries === mostTries) throw failure;
    }
  }
}

/** The same for a question that no change has gone before: the first time need not wait. */
export function askPatiently<Answer>(question: () => Promise<Answer>): Promise<Answer> {
  return question().catch(() => askServer(question));
}
