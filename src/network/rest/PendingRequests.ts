interface Origin {
  /** The account the request was made for; without it, no change of account concerns it. */
  account?: string | null;
  /** A newer request with the same tag takes the place of this one. */
  tag?: unknown;
  /** The caller's own means to give the request up. */
  signal?: AbortSignal;
}

/** The requests under way, to be cancelled when nobody wants their answers any more. */
export class PendingRequests {
  private readonly accounts = new Map<AbortController, string | null>();
  private readonly tags = new Map<unknown, AbortController>();

  /** Answers with the signal that cancels the request, and a function to call once it has ended. */
  add({ account, tag, signal }: Origin): [canceled: AbortSignal, end: () => void] {
    const controller = new AbortController();
    const abort = () => controller.abort();
    if (signal?.aborted) abort();
    signal?.addEventListener('abort', abort);
    if (account !== undefined) this.accounts.set(controller, account);
    if (tag !== undefined) {
      this.abort(tag);
      this.tags.set(tag, controller);
    }
    const end = () => {
      signal?.removeEventListener('abort', abort);
      this.accounts.delete(controller);
      // Tags are often stores of screens, which must not be held once they have closed.
      if (this.tags.get(tag) === controller) this.tags.delete(tag);
    };
    return [controller.signal, end];
  }

  abort(tag: unknown): void {
    this.tags.get(tag)?.abort();
    this.tags.delete(tag);
  }

  abortOfOthers(account: string | null): void {
    this.accounts.forEach((owner, controller) => owner === account || controller.abort());
  }
}
