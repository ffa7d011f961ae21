/*
 * Registers how a post is shared to a group, loading that code on demand.
 */
import { provideShareToGroup } from '@/posts/actions/shareToGroup';

export function registerComposerServices(): void {
  provideShareToGroup((post) =>
    import('./audience/shareToGroup').then(({ shareToGroup }) => shareToGroup(post)),
  );
}
