import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { BaseModel } from '@/models/entities/BaseModel';
import { deliver } from '@/network/changes/deliver';
import { useCreateNewReportMutation as createNewReport } from '@/network/graphql/generated';
import { showAlert } from '@/platform/alert';

import { mapLegacyReasonToEnums } from './mapLegacyReasonToEnums';

/** Something of a member's, or the member's channel; messages of a chat come as they are listed. */
export type ReportedEntity = BaseModel | { node: { guid: string; id: string } };

export interface Report {
  entity: ReportedEntity;
  reason: { value: number };
  subreason?: { value: number };
}

/** Reports to the moderators of our own network. Answers whether they have it; a failure is shown. */
export function submit({ note = '', ...report }: Report & { note?: string }): Promise<boolean> {
  const { reason, subreason } = report;
  const { guid, urn } = identify(report.entity);
  const service = serviceLocator.resolve('report');
  return tell(() => service.report(guid, urn, reason.value, subreason?.value || null, note));
}

/** The same for the networks that others run. They take no notes. */
export function callMutation({ entity, reason, subreason }: Report): Promise<boolean> {
  const reasons = mapLegacyReasonToEnums(reason.value, subreason?.value);
  return tell(createNewReport.fetcher({ entityUrn: identify(entity).urn, ...reasons }));
}

function identify(entity: ReportedEntity): { guid: string; urn: string } {
  return 'node' in entity ? { guid: entity.node.guid, urn: entity.node.id } : entity;
}

async function tell(send: () => Promise<unknown>): Promise<boolean> {
  const { i18n, log } = serviceLocator;
  try {
    // Nobody can ask for a report. A second one does no harm, so that is how to find out.
    await deliver(send, send);
    showNotification(i18n.t('reports.weHaveGotYourReport'));
    return true;
  } catch (failure) {
    if (isHandled(failure)) return false;
    log.exception('[ReportScreen]', failure);
    showAlert(i18n.t('error'), i18n.t('reports.errorSubmitting'));
    return false;
  }
}
