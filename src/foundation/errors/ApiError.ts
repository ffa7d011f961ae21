/** One entry of the list of errors in a reply. */
export interface ReplyError {
  field?: string;
  message: string;
}

/** The server answered, and the answer is a failure. */
export class ApiError extends Error {
  override name = 'ApiError';
  /** The server's own identifier of the failure. */
  errId = '';
  headers: object | null = null;

  constructor(
    message: string,
    public status = 0,
    public errors?: ReplyError[],
  ) {
    super(message);
  }
}

export function isApiError(failure: unknown): failure is ApiError {
  return failure instanceof ApiError;
}

/** Also true for a raw reply with that status. */
export function isApiForbidden(failure: unknown): boolean {
  return (failure as { status?: unknown } | null | undefined)?.status === 403;
}
