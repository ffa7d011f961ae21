import { VELMS_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { REASONS } from '@/models/entities/reportReasons';
import type { ReportReason } from '@/network/config/NetworkConfig';

const COPYRIGHT = 10;

/** The reasons for a report that the network knows, in the viewer's language as far as there are texts. */
export function getReasons(): ReportReason[] {
  const { i18n } = serviceLocator;
  const known = serviceLocator.config.getSettings()?.report_reasons;
  const reasons = known?.length ? known : REASONS;
  return reasons.map((reason) => {
    const key = `reports.reasons.${reason.value}`;
    return {
      ...reason,
      label: i18n.tf(`${key}.label`, reason.label),
      reasons: reason.reasons?.map(({ value, label }) => ({
        value,
        label: i18n.tf(`${key}.reasons.${value}.label`, label),
      })),
    };
  });
}

/** Where the owner of a copyright complains; nothing for the other reasons. */
export function getExternalLinkForReason({ value }: ReportReason): string | undefined {
  return value === COPYRIGHT ? `${VELMS_URI}p/dmca` : undefined;
}
