/** No answer came from the server. */
export class NetworkError extends Error {
  override name = 'NetworkError';
}

export function isNetworkError(failure: unknown): failure is NetworkError {
  return failure instanceof NetworkError;
}
