import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isApiError } from '@/foundation/errors/ApiError';
import { isGrantRefused } from '@/network/sessions/isGrantRefused';

/** Whether it is the password of the account that uses the app. Fails when the server does not say. */
export async function isOwnPassword(password: string): Promise<boolean> {
  const { api, resolve } = serviceLocator;
  // A token that has run out is refused like a wrong password.
  await api.renewStaleToken();
  try {
    await resolve('auth').validatePassword(password);
    return true;
  } catch (failure) {
    const isAnswer = isGrantRefused(failure) || (isApiError(failure) && failure.status < 500);
    if (isAnswer) return false;
    throw failure;
  }
}
