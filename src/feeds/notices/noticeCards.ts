/*
 * Defines the cards that a feed may hold, each made by createNotice from translation keys and what
 * its button does. The handlers look up navigation and the other services when they are pressed,
 * not when this module loads. A card draws if its notice is forced or the inFeedNotices service
 * calls it visible, and isDue can still hold it back. Screens that belong to the menu are reached
 * through openInMenu, the others directly.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteArguments } from '@/frame/navigation/routes';
import { upgradeToZuro } from '@/frame/navigation/upgradeToZuro';

import { createNotice } from './createNotice';

export const PendingSupervelmNotice = createNotice({
  title: 'inFeedNotices.pendingSupervelm',
  description: 'inFeedNotices.pendingSupervelmDescription',
  btnText: 'inFeedNotices.pendingSupervelmButton',
  // A card that is given an onPress of its own runs that instead of this.
  onPress: () => openInMenu({ screen: 'SupervelmConsole', params: { tab: 'inbound' } }),
  isForced: true,
});

export const EmailVerifyNotice = createNotice({
  iconName: 'warning',
  title: 'onboarding.verifyEmailAddress',
  description: 'inFeedNotices.verifyEmailDescription',
  btnText: 'inFeedNotices.verifyEmail',
  onPress: (member) => member.confirmEmailCode(),
  // Read again whenever the card renders, so it goes as soon as the member is confirmed, without
  // loading the notices anew.
  isDue: (member) => !member.email_confirmed,
});

export const BuildAlgorithm = createNotice({
  title: 'socialCompass.promptTitle',
  description: 'socialCompass.promptDesc',
  btnText: 'socialCompass.callToAction',
  // The import waits for the press, so loading this module does not bring in the sheet and its
  // questions.
  onPress: async () => (await import('./compass/openSocialCompass')).openSocialCompass(),
});

export const TagsNotice = createNotice({
  title: 'inFeedNotices.updatePreferences',
  description: 'inFeedNotices.tagsDescription',
  btnText: 'inFeedNotices.update',
  onPress: () => serviceLocator.navigation.navigate('SelectHashtags'),
});

export const SetupChannelNotice = createNotice({
  title: 'inFeedNotices.whois',
  description: 'inFeedNotices.userDescription',
  btnText: 'inFeedNotices.userButton',
  onPress: () => serviceLocator.navigation.navigate('SetupChannel'),
});

export const VerifyUniquenessNotice = createNotice({
  title: 'inFeedNotices.uniquenessTitle',
  description: 'inFeedNotices.uniquenessDescription',
  btnText: 'onboarding.verifyUniqueness',
  onPress: () => serviceLocator.navigation.navigate('VerifyUniqueness'),
});

export const InviteFriendsNotice = createNotice({
  title: 'inFeedNotices.inviteFriendsTitle',
  description: 'inFeedNotices.inviteFriendsDescription',
  btnText: 'inFeedNotices.inviteFriendsAction',
  onPress: () => openInMenu({ screen: 'AffiliateProgram' }),
});

export const ZuroUpgradeNotice = createNotice({
  iconName: 'queue',
  title: 'inFeedNotices.zuroUpgrade.title',
  description: 'inFeedNotices.zuroUpgrade.description',
  btnText: 'inFeedNotices.zuroUpgrade.action',
  // The card does not wait for the outcome; it goes once the member has zuro.
  onPress: () => void upgradeToZuro(),
  isDue: (member) => !member.zuro,
});

export const BoostPartnerNotice = createNotice({
  title: 'inFeedNotices.boostPartnerTitle',
  description: 'inFeedNotices.boostPartnerDescription',
  btnText: 'moreScreen.settings',
  onPress: () => openInMenu({ screen: 'BoostSettingsScreen' }),
  isForced: true,
});

export const BoostChannelNotice = createNotice({
  title: 'inFeedNotices.boostChannelTitle',
  description: 'inFeedNotices.boostChannelDescription',
  btnText: 'inFeedNotices.boostChannelButton',
  // The signed-in member that the card passes in is the channel to boost.
  onPress: (entity) =>
    serviceLocator.navigation.navigate('BoostScreenV2', { entity, boostType: 'channel' }),
  isForced: true,
});

/**
 * Taken from the route types, so a target that the menu does not know fails to compile.
 */
type InMenu = Extract<NonNullable<RouteArguments<'More'>[0]>, { screen: string }>;

/** The menu stays below the screen, to go back to. */
function openInMenu(target: InMenu): void {
  // Without initial: false, a target opened before the menu was mounted would become the first
  // screen of its stack, with no menu beneath.
  serviceLocator.navigation.navigate('More', { ...target, initial: false });
}
