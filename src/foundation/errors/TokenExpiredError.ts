/** The session cannot be renewed: the user has to sign in again. */
export class TokenExpiredError extends Error {
  override name = 'TokenExpiredError';
}

export function isTokenExpired(failure: unknown): failure is TokenExpiredError {
  return failure instanceof TokenExpiredError;
}
