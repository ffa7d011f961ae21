/*
 * Turns the state of a compose store into the rows of the options list, with a label for the
 * present choice and the route on which it is changed. All rows are built first, and the returned
 * array then leaves out those that do not apply to the post. Labels are worked out at the time of
 * the call, so a later change in the store needs a new call.
 */
import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { getAccessText } from '@/models/entities/access';
import { BaseModel } from '@/models/entities/BaseModel';
import { getLicenseText } from '@/models/entities/licenses';

import type { ComposeStore } from '../store/createComposeStore';
import { getZuroTier } from '../store/getZuroTier';
import type { PosterRoutes } from './posterRoutes';

/** More would not fit into the line. */
const MOST_TAGS = 4;

interface OptionRow {
  title: string;
  label?: string;
  route: keyof PosterRoutes;
}

/** The options that the post has, each with what holds and the screen on which it is chosen. */
export function getPosterRows(store: ComposeStore): OptionRow[] {
  const { config, i18n } = serviceLocator;
  const { accessId, attachments, nsfw, tags, time_created } = store;
  // Further tags are dropped without a sign: a to e give '#a, #b, #c, #d'. No tags give an empty
  // label.
  const tagRow: OptionRow = {
    title: 'Tag',
    label: tags
      .slice(0, MOST_TAGS)
      .map((tag) => `#${tag}`)
      .join(', '),
    route: 'TagSelector',
  };
  const nsfwRow: OptionRow = {
    title: i18n.t('nsfw.button'),
    label: i18n.t(nsfw.length > 0 ? 'nsfw.notSafe' : 'nsfw.safe'),
    route: 'NsfwSelector',
  };
  // The store's time is in milliseconds already and is passed on as it is.
  const scheduleRow: OptionRow = {
    title: i18n.t('capture.schedule'),
    label: BaseModel.isScheduled(time_created)
      ? i18n.date(time_created, 'calendar')
      : i18n.t('now'),
    route: 'ScheduleSelector',
  };
  const licenseRow: OptionRow = {
    title: 'License',
    label: getLicenseText(attachments.license),
    route: 'LicenseSelector',
  };
  const accessRow: OptionRow = {
    title: 'Visibility',
    label: getAccessText(Number(accessId)),
    route: 'AccessSelector',
  };
  const paywallRow: OptionRow = {
    title: i18n.t('monetize.title'),
    label: describePaywall(store),
    route: 'MonetizeSelector',
  };
  // The order here is the order of the list. The NSFW row goes only when the setting is exactly
  // false, so it stays while settings are missing.
  return [
    tagRow,
    ...(config.settings?.nsfw_enabled === false ? [] : [nsfwRow]),
    ...(canSchedule(store) ? [scheduleRow] : []),
    licenseRow,
    ...(isForGroup(store) ? [] : [accessRow]),
    // For a new post its audience says so.
    ...(store.isEdit && !IS_TENANT && !isForGroup(store) ? [paywallRow] : []),
  ];
}

/**
 * No tier means no paywall. A tier is recognised by its urn, and any other one is shown by its
 * name. The parameter is taken apart at once, so wire_threshold has to be an object even without a
 * tier.
 */
function describePaywall({ wire_threshold: { support_tier: tier } }: ComposeStore): string {
  const { i18n } = serviceLocator;
  if (!tier) return i18n.t('monetize.none');
  return tier.urn === getZuroTier() ? i18n.t('monetize.zuro') : (tier.name ?? '');
}

/** What is out already cannot be taken back into the future. */
function canSchedule({ entity, isEdit, portraitMode }: ComposeStore): boolean {
  // Asks the entity and not the store, so the row stays when the member picks "now" for a waiting
  // post. Seconds become milliseconds: 1_700_000_000 gives 1_700_000_000_000.
  const isWaiting = () => BaseModel.isScheduled(Number(entity?.time_created) * 1000);
  return !portraitMode && (!isEdit || isWaiting());
}

/** The group says who sees its posts. */
function isForGroup({ entity, group, isEdit }: ComposeStore): boolean {
  // The container counts in an edit alone, because in a quote the entity is the other post, whose
  // group says nothing about this one.
  return Boolean(group ?? (isEdit && entity?.containerObj));
}
