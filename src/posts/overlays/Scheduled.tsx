import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Banner } from './Banner';

export interface ScheduledProps {
  isScheduled: boolean;
  /** In seconds. */
  time_created?: string | number;
}

/** Tells the owner when the post will appear. */
export function Scheduled({ isScheduled, time_created }: ScheduledProps) {
  if (!isScheduled) return null;
  const { i18n } = serviceLocator;
  const date = i18n.date(Number(time_created) * 1000);
  return <Banner message={`${i18n.t('activity.scheduled')} ${date}.`} />;
}
