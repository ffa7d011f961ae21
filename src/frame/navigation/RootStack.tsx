import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { observer } from 'mobx-react-lite';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { AppStack } from './AppStack';
import { AuthStack } from './AuthStack';
import { getHeaderCard, MODAL_CARD, SWIPE_TO_CLOSE } from './cardOptions';
import { declareRoutes, type RouteTable } from './declareRoutes';
import { drawRootCard } from './RootCard';
import type { RouteParams } from './routes';

type Routes = RouteTable<StackNavigationOptions>;

const Stack = createStackNavigator<RouteParams>();

/** Decides which part of the app the member is in, and holds every card that covers the tabs. */
export const RootStack = observer(function RootStack() {
  const { session } = serviceLocator;
  return (
    <Stack.Navigator screenLayout={drawRootCard} screenOptions={MODAL_CARD}>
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

const swipeToClose = { options: SWIPE_TO_CLOSE };

const getEmailVerificationRoutes = (): Routes => ({
  App: {
    screen: 'InitialEmailVerificationScreen',
    options: { animation: 'reveal_from_bottom' },
  },
  MultiUserScreen: {
    options: { title: serviceLocator.i18n.t('multiUser.switchChannel') },
  },
  VerifyEmail: swipeToClose,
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
      options: ({ route }) => ({ ...headerCard, title: route.params?.title ?? i18n.t('report') }),
    },
    TenantMemberships: { options: { ...headerCard, title: 'Memberships' } },
    Capture: { options: { animation: 'reveal_from_bottom' } },
    Compose: { options: sheet },
    SupervelmConfirmation: {
      options: { ...sheet, gestureEnabled: true },
    },
    SupervelmCompose: {},
    MultiUserScreen: {
      options: { title: i18n.t('multiUser.switchChannel') },
    },
    JoinMembershipScreen: swipeToClose,
    ImageGallery: {},
    UpgradeScreen: swipeToClose,
    VerifyEmail: swipeToClose,
    SelectHashtags: swipeToClose,
    SetupChannel: swipeToClose,
    VerifyUniqueness: swipeToClose,
    SuggestedChannel: swipeToClose,
    SuggestedGroups: swipeToClose,
    PhoneValidation: swipeToClose,
    WalletWithdrawal: swipeToClose,
    EarnModal: swipeToClose,
    SearchScreen: {},
    PasswordConfirmation: swipeToClose,
    RecoveryCodeUsedScreen: swipeToClose,
    TosScreen: {},
    ChannelSelectScreen: {},
    BoostScreenV2: swipeToClose,
    TierManagementScreen: {
      options: {
        ...headerCard,
        title: i18n.t('settings.otherOptions.b1'),
        headerBackTitle: i18n.t('back'),
      },
    },
    TierScreen: { options: { ...headerCard, title: 'Tier Management' } },
    GroupsList: { options: headerless },
    GroupsDiscovery: { options: headerless },
    GroupsManage: { options: headerless },
    GroupView: { options: headerless },
    BoostUpgrade: {},
  };
}

/**
 * The routes of every branch. Those with the key of the branch go with it: a form in which somebody
 * has just signed in does not stay on top of the app.
 */
const getCommonRoutes = (navigationKey: string): Routes => ({
  OidcLogin: { options: SWIPE_TO_CLOSE, navigationKey },
  MultiUserLogin: { options: SWIPE_TO_CLOSE, navigationKey },
  MultiUserRegister: { options: SWIPE_TO_CLOSE, navigationKey },
  DevTools: { options: SWIPE_TO_CLOSE, navigationKey },
  ResetPassword: { options: SWIPE_TO_CLOSE, navigationKey },
  BottomSheet: {
    // The sheet takes the swipes that close it. Its card does not move, and would go at a swipe to the side.
    options: { cardOverlayEnabled: false, animation: 'none' },
    navigationKey,
  },
  ChangeEmail: {},
  WebContent: {},
  CustomPages: {},
  // Whatever is asked of the server may lead to these, whoever is signed in.
  ChooseBrowserModal: {
    options: SWIPE_TO_CLOSE,
    navigationKey,
  },
  TwoFactorConfirmation: { navigationKey },
  RelogScreen: { navigationKey },
});
