import type { AppNavigation } from '@/frame/navigation/routes';
import type { ReportedRecord } from './ReportStore';

/** What else than a post of its own has comments that can be shown. */
const MEDIA = ['image', 'video'];

/** Leads to what was reported; for a comment, to what it stands below. */
export function openReportedContent(
  navigation: Pick<AppNavigation, 'push'>,
  reported: ReportedRecord,
): void {
  const isComment = reported.type === 'comment';
  const entity = isComment ? reported.entityObj : reported;
  if (!entity) return;

  const { guid, type, subtype = '' } = entity;
  const focusedCommentUrn = reported.params?.focusedCommentUrn;
  if (type === 'user') {
    navigation.push('Channel', { guid });
  } else if (type === 'group') {
    navigation.push('GroupView', { guid });
  } else if (subtype === 'blog') {
    navigation.push('BlogView', { blog: entity, focusedCommentUrn });
  } else if (!isComment || type === 'activity' || MEDIA.includes(subtype)) {
    navigation.push('Activity', { entity, hydrate: true, focusedCommentUrn });
  }
}
