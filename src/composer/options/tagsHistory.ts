import { accountValue } from '@/network/sessions/accountValue';

const MOST_KEPT = 12;

const history = accountValue<string[]>('tags-history', (stored) =>
  Array.isArray(stored) ? stored : [],
);

/** The tags that the member has typed of late, the last one first. */
export const tagsHistory = {
  get: () => history.get(),
  add(tag: string): void {
    const others = history.get().filter((other) => other !== tag);
    history.set([tag, ...others].slice(0, MOST_KEPT));
  },
  clear: () => history.set([]),
};
