import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { observer } from 'mobx-react-lite';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { AppStack } from './AppStack';
import { AuthStack } from './AuthStack';
import { declareRoutes, type RouteTable } from './declareRoutes';
import type { RouteParams } from './routes';
import { getHeaderCard, MODAL_CARD, SWIPE_TO_CLOSE } from './stackOptions';

type Routes = RouteTable<StackNavigationOptions>;

const Stack = createStackNavigator<RouteParams>();

/** Decides which part of the app the member is in, and holds every card that covers the tabs. */
export const RootStack = observer(function RootStack() {
  const { session } = serviceLocator;
  return (
    <Stack.Navigator screenOptions={MODAL_CARD}>
      {declareRoutes(Stack.Screen, getBranch())}
      {declareRoutes(Stack.Screen, getCommonRoutes(session.showAuthNav ? 'auth' : 'inApp'))}
    </Stack.Navigator>
  );
});

function getBranch(): Routes {
  const { session } = serviceLocator;
  const { justRegistered, onboardCompleted } = serviceLocator.resolve('auth');
  if (session.showAuthNav) return { Auth: { screen: AuthStack } };
  if (justRegistered && !session.switchingAccount && !session.getUser().email_confirmed) {
    return getEmailVerificationRoutes();
  }
  const isOnboarding = justRegistered && !onboardCompleted && !IS_TENANT;
  return { ...(isOnboarding ? onboardingRoutes : appRoutes), ...getInAppRoutes() };
}

const getEmailVerificationRoutes = (): Routes => ({
  App: {
    screen: 'InitialEmailVerificationScreen',
    options: { animation: 'reveal_from_bottom' },
  },
  MultiUserScreen: {
    screen: 'MultiUserScreen',
    options: { title: serviceLocator.i18n.t('multiUser.switchChannel') },
  },
  VerifyEmail: { screen: 'VerifyEmailScreen', options: SWIPE_TO_CLOSE },
});

const onboardingRoutes: Routes = {
  App: { screen: 'MandatoryOnboardingStack', options: SWIPE_TO_CLOSE },
};

const appRoutes: Routes = {
  App: {
    screen: AppStack,
    // Without parameters it is the first screen, or takes the place of another account's.
    options: ({ route }) => ({
      animation: route.params ? 'slide_from_right' : 'none',
      cardStyle: { backgroundColor: serviceLocator.styles.getColor('PrimaryBackground') },
    }),
  },
};

function getInAppRoutes(): Routes {
  const { i18n } = serviceLocator;
  const headerCard = getHeaderCard();
  const headerless = { ...headerCard, headerShown: false };
  const sheet: StackNavigationOptions = { presentation: 'modal' };
  return {
    Report: {
      screen: 'ReportScreen',
      options: ({ route }) => ({ ...headerCard, title: route.params?.title ?? i18n.t('report') }),
    },
    TenantMemberships: {
      screen: 'TenantMembershipsScreen',
      options: { headerShown: true, title: 'Memberships' },
    },
    Capture: { screen: 'CameraScreen', options: { animation: 'reveal_from_bottom' } },
    Compose: { screen: 'ComposerStack', options: sheet },
    SupervelmConfirmation: {
      screen: 'SupervelmConfirmation',
      options: { ...sheet, gestureEnabled: true },
    },
    SupervelmCompose: 'SupervelmComposeScreen',
    MultiUserScreen: {
      screen: 'MultiUserScreen',
      options: { title: i18n.t('multiUser.switchChannel') },
    },
    JoinMembershipScreen: { screen: 'JoinMembershipScreen', options: SWIPE_TO_CLOSE },
    ImageGallery: 'ImageGalleryScreen',
    UpgradeScreen: { screen: 'UpgradeScreen', options: SWIPE_TO_CLOSE },
    VerifyEmail: { screen: 'VerifyEmailScreen', options: SWIPE_TO_CLOSE },
    SelectHashtags: { screen: 'SelectHashtagsScreen', options: SWIPE_TO_CLOSE },
    SetupChannel: { screen: 'SetupChannelScreen', options: SWIPE_TO_CLOSE },
    VerifyUniqueness: { screen: 'VerifyUniquenessScreen', options: SWIPE_TO_CLOSE },
    SuggestedChannel: { screen: 'SuggestedChannelsScreen', options: SWIPE_TO_CLOSE },
    SuggestedGroups: { screen: 'SuggestedGroupsScreen', options: SWIPE_TO_CLOSE },
    PhoneValidation: { screen: 'PhoneValidationScreen', options: SWIPE_TO_CLOSE },
    WalletWithdrawal: { screen: 'WalletWithdrawal', options: SWIPE_TO_CLOSE },
    EarnModal: { screen: 'EarnModal', options: SWIPE_TO_CLOSE },
    SearchScreen: 'SearchScreen',
    PasswordConfirmation: { screen: 'PasswordConfirmScreen', options: SWIPE_TO_CLOSE },
    RecoveryCodeUsedScreen: { screen: 'RecoveryCodeUsedScreen', options: SWIPE_TO_CLOSE },
    TosScreen: 'TosScreen',
    ChannelSelectScreen: 'ChannelSelectScreen',
    BoostScreenV2: { screen: 'BoostComposerStack', options: SWIPE_TO_CLOSE },
    TierManagementScreen: {
      screen: 'TierManagementScreen',
      options: {
        ...headerCard,
        title: i18n.t('settings.otherOptions.b1'),
        headerBackTitle: i18n.t('back'),
      },
    },
    TierScreen: { screen: 'TierScreen', options: { ...headerCard, title: 'Tier Management' } },
    GroupsList: { screen: 'GroupsListScreen', options: headerless },
    GroupsDiscovery: { screen: 'GroupsDiscoveryScreen', options: headerless },
    GroupView: { screen: 'GroupScreen', options: headerless },
    BoostUpgrade: 'BoostUpgrade',
  };
}

/**
 * The routes of every branch. Those with the key of the branch go with it: a form in which somebody
 * has just signed in does not stay on top of the app.
 */
const getCommonRoutes = (navigationKey: string): Routes => ({
  OidcLogin: { screen: 'OidcScreen', options: SWIPE_TO_CLOSE, navigationKey },
  MultiUserLogin: { screen: 'LoginScreen', options: SWIPE_TO_CLOSE, navigationKey },
  MultiUserRegister: { screen: 'RegisterScreen', options: SWIPE_TO_CLOSE, navigationKey },
  DevTools: { screen: 'DevToolsScreen', options: SWIPE_TO_CLOSE, navigationKey },
  ResetPassword: { screen: 'ResetPasswordScreen', options: SWIPE_TO_CLOSE, navigationKey },
  BottomSheet: {
    screen: 'BottomSheetScreen',
    options: { ...SWIPE_TO_CLOSE, cardOverlayEnabled: false, animation: 'none' },
    navigationKey,
  },
  ChangeEmail: 'ChangeEmailScreen',
  WebContent: 'WebContentScreen',
  CustomPages: 'CustomPageScreen',
  // Whatever is asked of the server may lead to these, whoever is signed in.
  ChooseBrowserModal: {
    screen: 'ChooseBrowserModalScreen',
    options: SWIPE_TO_CLOSE,
    navigationKey,
  },
  TwoFactorConfirmation: { screen: 'TwoFactorConfirmationScreen', navigationKey },
  RelogScreen: { screen: 'RelogScreen', navigationKey },
});
