import type { TranslationKey } from '@/foundation/i18n/TranslationKey';
import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';
import { REASONS } from '../entities/reportReasons';

/** What became of a report about something of the member's. */
export interface ReportRecord {
  reason_code: number;
  sub_reason_code?: number | null;
  entity?: { type?: string } | null;
}

const EXPLICIT = 2;
const STRIKE_REASONS = [4, 8];

/** Reports content to the moderators, and answers theirs. */
export class ReportService {
  constructor(private readonly api: ApiService) {}

  report(
    entity_guid: string,
    entity_urn: string,
    reason_code: number,
    sub_reason_code?: number | null,
    note?: string,
  ): Promise<unknown> {
    return this.api.post('api/v2/moderation/report', {
      entity_guid,
      entity_urn,
      reason_code,
      sub_reason_code,
      note,
    });
  }

  /** The decisions about the member's content that can be, or were, appealed against. */
  get<Reply>(filter: string, offset: string): Promise<Reply> {
    return this.api.get(path`api/v2/moderation/appeals/${filter}`, { limit: 12, offset });
  }

  sendAppealNote(guid: string, note: string): Promise<unknown> {
    return this.api.post(path`api/v2/moderation/appeals/${guid}`, { note });
  }

  /** What was done about it, as the key of its text. */
  getAction({ reason_code, entity }: ReportRecord): TranslationKey {
    const isUser = entity?.type === 'user';
    if (reason_code === EXPLICIT) return 'settings.reportedContent.action.actionNSFW';
    if (!isUser) return 'settings.reportedContent.action.removed';
    return STRIKE_REASONS.includes(reason_code)
      ? 'settings.reportedContent.action.actionStrike'
      : 'settings.reportedContent.action.banned';
  }

  /** Empty for a reason that has no text. */
  getReasonString({ reason_code, sub_reason_code }: ReportRecord): string {
    const reason = REASONS.find(({ value }) => value === reason_code);
    const stated = reason?.reasons ? reason.reasons[(sub_reason_code ?? 0) - 1] : reason;
    return stated?.label ?? '';
  }
}
