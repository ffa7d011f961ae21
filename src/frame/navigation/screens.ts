import type { ComponentType } from 'react';

import { lazyScreen, type LazyScreen, type ScreenLoader } from './lazyScreen';

/** The screens that the navigators ask for by name. Several of them stand behind more than one route. */
export type ScreenName =
  // auth
  | 'WelcomeScreen'
  | 'LoginScreen'
  | 'RegisterScreen'
  | 'OidcScreen'
  | 'ResetPasswordScreen'
  | 'RelogScreen'
  | 'TwoFactorConfirmationScreen'
  | 'InitialEmailVerificationScreen'
  | 'VerifyEmailScreen'
  | 'ChangeEmailScreen'
  | 'TosScreen'
  | 'MultiUserScreen'
  | 'PasswordConfirmScreen'
  | 'RecoveryCodeUsedScreen'
  | 'PhoneValidationScreen'
  | 'MandatoryOnboardingStack'
  | 'OnboardingScreen'
  | 'SelectHashtagsScreen'
  | 'SetupChannelScreen'
  | 'VerifyUniquenessScreen'
  | 'SuggestedChannelsScreen'
  | 'SuggestedGroupsScreen'
  // frame
  | 'TabletDrawer'
  | 'WebViewTab'
  | 'BottomSheetScreen'
  | 'UpdatingScreen'
  // media
  | 'YoutubePlayerScreen'
  | 'ImageGalleryScreen'
  | 'DownloadedAudioScreen'
  // posts
  | 'ActivityScreen'
  // feeds
  | 'NewsfeedScreen'
  | 'TopNewsfeedScreen'
  | 'DiscoveryStack'
  | 'DiscoverySearchScreen'
  | 'ZuroDiscoveryScreen'
  | 'SearchScreen'
  | 'PortraitViewerScreen'
  // composer
  | 'ComposerStack'
  | 'CameraScreen'
  | 'SupervelmConfirmation'
  | 'SupervelmComposeScreen'
  | 'ChannelSelectScreen'
  // channels
  | 'ChannelScreen'
  | 'ChannelEditScreen'
  | 'InteractionsScreen'
  | 'GroupsStack'
  | 'GroupsListScreen'
  | 'GroupsManageScreen'
  | 'GroupsDiscoveryScreen'
  | 'GroupScreen'
  | 'BlogsViewScreen'
  | 'TierManagementScreen'
  | 'TierScreen'
  // chat
  | 'ChatsListStack'
  | 'ChatConversationStack'
  | 'ChatScreen'
  | 'ChatNewScreen'
  | 'NotificationsStack'
  | 'NotificationsScreen'
  // boosts
  | 'BoostComposerStack'
  | 'BoostConsoleScreen'
  | 'SingleBoostConsoleScreen'
  | 'BoostSettingsScreen'
  | 'BoostUpgrade'
  | 'FabScreen'
  | 'UpgradeScreen'
  | 'JoinMembershipScreen'
  | 'TenantMembershipsScreen'
  | 'SupervelmScreen'
  | 'SupervelmConsoleScreen'
  | 'SupervelmSettingsScreen'
  | 'SupervelmTwitterConnectScreen'
  // wallet
  | 'WalletScreen'
  | 'WalletStack'
  | 'WalletWithdrawal'
  | 'EarnModal'
  | 'GifCardClaimScreen'
  | 'ReceiverAddressScreen'
  | 'BtcAddressScreen'
  | 'BankInfoScreen'
  | 'AnalyticsScreen'
  | 'AffiliateProgramScreen'
  // settings
  | 'MoreStack'
  | 'Drawer'
  | 'SettingsScreen'
  | 'OptionsListScreen'
  | 'OtherSettingsScreen'
  | 'ChooseBrowserScreen'
  | 'ChooseBrowserModalScreen'
  | 'ResourcesScreen'
  | 'SettingsEmailScreen'
  | 'SettingsPasswordScreen'
  | 'TwoFactorAuthSettingsScreen'
  | 'RecoveryCodesScreen'
  | 'VerifyAuthAppScreen'
  | 'DisableTFA'
  | 'DeactivateChannelScreen'
  | 'DeleteChannelScreen'
  | 'DeviceScreen'
  | 'PushNotificationsSettings'
  | 'EmailNotificationsSettings'
  | 'DataSaverScreen'
  | 'LanguageScreen'
  | 'NSFWScreen'
  | 'AutoplaySettingsScreen'
  | 'VideoSoundSettingsScreen'
  | 'BlockedChannelsScreen'
  | 'RssScreen'
  | 'UserDataScreen'
  | 'BillingScreen'
  | 'RecurringPaymentsScreen'
  | 'AppInfoScreen'
  | 'WebViewScreen'
  | 'ReportScreen'
  | 'WebContentScreen'
  | 'CustomPageScreen'
  | 'DevToolsScreen';

/** The screens of a folder, each a module whose default export is the screen. */
export type ScreenLoaders = { readonly [Name in ScreenName]?: ScreenLoader };

const screens = new Map<ScreenName, LazyScreen>();

/** The folders of screens stand above the navigators, so they are handed over instead of imported. */
export function registerScreens(loaders: ScreenLoaders): void {
  for (const [name, load] of Object.entries(loaders) as [ScreenName, ScreenLoader][]) {
    screens.set(name, lazyScreen(name, load));
  }
}

/** The screen, which loads when it is first shown; nothing while it is not built. */
export function findScreen(name: ScreenName): ComponentType<object> | undefined {
  return screens.get(name);
}

/** Loads a screen that is likely to be wanted next, so that it opens at once. */
export function preloadScreen(name: ScreenName): void {
  screens.get(name)?.preload();
}
