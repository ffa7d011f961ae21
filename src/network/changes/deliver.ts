import { serviceLocator } from '@/foundation/container/serviceLocator';
import { askServer } from './askServer';
import { isUnanswered } from './isUnanswered';

/**
 * Sends what must be done once and not twice: a message, a post, a payment. If the answer is lost, the
 * server is asked for what came of it as soon as it can be reached. So whoever hears of a failure knows
 * that nothing was done, and may send again:
 *
 *     const message = await deliver(() => sendMessage(text, id), () => findMessage(id));
 *
 * @param findOut answers with nothing if the server has not done it
 */
export async function deliver<Result>(
  send: () => Promise<Result>,
  findOut: () => Promise<Result | undefined>,
): Promise<Result> {
  const connectivity = serviceLocator.resolve('connectivity');
  const wasConnected = connectivity.isConnected;
  try {
    return await send();
  } catch (failure) {
    // Without a connection nothing has left the phone.
    const mayBeDone = isUnanswered(failure) && (wasConnected || connectivity.isConnected);
    const result = mayBeDone ? await askServer(findOut) : undefined;
    if (result === undefined) throw failure;
    return result;
  }
}
