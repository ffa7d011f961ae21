import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isApiError } from '@/foundation/errors/ApiError';
import { isNetworkError } from '@/foundation/errors/NetworkError';
import type { PermissionsEnum } from '@/network/graphql/enumerations';

/** What to tell the member about an action that failed; empty if the failure has no words for it. */
export function getErrorMessage(failure: unknown): string {
  if (isApiError(failure)) {
    if (failure.errors?.length) return failure.errors.map(({ message }) => message).join('\n');
    // The server's own spelling.
    const permission = /Fordidden: (\w+)/.exec(failure.message)?.[1];
    return permission
      ? serviceLocator.permissions.getMessage(permission as PermissionsEnum)
      : failure.message;
  }
  if (!isNetworkError(failure)) return '';
  const { isConnected } = serviceLocator.resolve('connectivity');
  return serviceLocator.i18n.t(isConnected ? 'cantReachServer' : 'noInternet');
}
