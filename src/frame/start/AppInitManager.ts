import { delay } from 'es-toolkit/promise/delay';
import { reaction, runInAction } from 'mobx';
import { Linking } from 'react-native';

import { IS_ANDROID_OSS, IS_IOS, IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { updateFeatureFlags } from '@/network/config/featureFlags';
import { queryClient } from '@/network/queries/queryClient';
import { showAlert } from '@/platform/alert';
import { setClipboard } from '@/platform/clipboard';
import { setReportedUser } from '@/platform/crashReporter';
import { runAfterInteractions } from '@/platform/runAfterInteractions';
import { takeRestart } from '@/platform/scriptUpdates';
import { hideSplash } from '@/platform/splashScreen';
import { requestTrackingPermission } from '../analytics/requestTrackingPermission';
import { updateCustomNavigation } from '../navigation/customNavigation';
import { setNavigatorReady, whenNavigatorIsReady } from '../navigation/readiness';
import { preloadScreen } from '../navigation/screens';
import { getLandingPage } from '../navigation/tabs/getLandingPage';
import { attempt } from './attempt';
import { checkTOS } from './checkTOS';
import { tellOfRecoveryCode } from './tellOfRecoveryCode';

/** In milliseconds. */
const LAUNCH_LINK_DELAY = 300;
const LINK_DELAY = 100;
const TRACKING_QUESTION_DELAY = 3000;
const UPDATE_CHECK_DELAY = 5000;
/** Whatever happens, the member gets to see the app by then. */
const LONGEST_SPLASH = 5000;
/** What the first screen can do without waits no longer than this. */
const LONGEST_START = 2000;

/**
 * Takes the app from the splash screen to its first screen, and keeps the services of the whole app in
 * step with the account that uses it. No step keeps another from running: a service that fails is logged.
 */
export class AppInitManager {
  private initialized = false;
  private navReady = false;
  private launchLink: string | null = null;
  private latestLink = '';

  /** Signs the last member in again, and starts what the first screen can do without after it. Never fails. */
  async initializeServices(): Promise<void> {
    const { resolve, session } = serviceLocator;
    setTimeout(hideSplash, LONGEST_SPLASH);

    // Posts join the rooms of the socket, and those of blocked channels must not show for a moment.
    attempt('socket', () => resolve('socket').init());
    attempt('blockList', () => resolve('blockList').init());
    try {
      await this.restoreSession();
    } catch (failure) {
      showStartFailure(failure);
    }
    attempt('feature flags', updateFeatureFlags);
    // Its code and its posts are on their way while the navigators are built.
    attempt('first screen', () => {
      if (!session.userLoggedIn) preloadScreen('Welcome');
      else if (getLandingPage() === 'newsfeed') preloadScreen('MainFeed');
    });
    // They may stand above the posts, which must not move once they are read.
    attempt('inFeedNotices', () => resolve('inFeedNotices').init());

    await whenNavigatorIsReady();
    // From now on somebody may sign out, and must leave nothing behind.
    session.onLogout(this.onLogout);
    const steps = [
      () => attempt('member', () => session.userLoggedIn && session.loadUser()),
      () => attempt('videoPlayer', () => resolve('videoPlayer').init()),
      () => this.followSession(),
      () => attempt('openURL', () => resolve('openURL').init()),
      () => attempt('navigation items', updateCustomNavigation),
      () => attempt('storeRating', () => resolve('storeRating').track('appSession')),
      () => attempt('late sign-outs', reportLateSignOuts),
    ];
    // One by one, so that none of them is in the way of the first posts.
    for (const step of steps) runAfterInteractions(step, LONGEST_START);
  }

  /** Runs at every sign-in, also when another account takes over. */
  readonly onLogin = async (): Promise<void> => {
    const { resolve, session } = serviceLocator;
    this.updateVelmsConfigAndInitFeatureFlags();
    if (!IS_TENANT) {
      attempt('boostedContent', async () => {
        // Nobody gets boosts while one account is giving way to another.
        await whenNavigatorIsReady();
        const boosts = resolve('boostedContent');
        await boosts.load();
        resolve('portraitBoostedContent').startWith(boosts);
      });
    }
    attempt('crash reporter', () => setReportedUser(session.getUser().guid));
    attempt('push', () => resolve('push').registerToken());
    if (IS_ANDROID_OSS) {
      setTimeout(() => {
        attempt('update', () => resolve('update').checkUpdate(!session.getUser().canary));
      }, UPDATE_CHECK_DELAY);
    }
    if (IS_IOS) setTimeout(() => void requestTrackingPermission(), TRACKING_QUESTION_DELAY);
    this.initialNavigationHandling();
    await tellOfRecoveryCode();
  };

  /** Runs at every sign-out, also when another account takes over. */
  readonly onLogout = (): void => {
    const { resolve } = serviceLocator;
    attempt('push', () => {
      resolve('push').setBadgeCount(0);
      resolve('push').clearNotifications();
    });
    attempt('translation', () => resolve('translation').purgeLanguagesCache());
    attempt('feature flags', updateFeatureFlags);
    attempt('boostedContent', () => resolve('boostedContent').clear());
    attempt('portraitBoostedContent', () => resolve('portraitBoostedContent').clear());
    queryClient.clear();
    setReportedUser(null);
  };

  /** The first screen is there. */
  readonly onNavigatorReady = (): void => {
    // The phone shows what was drawn only once this turn of the scripts is over, and by then the posts are among it.
    // An iPhone may take away the window of an app that is not in use. The next one begins with the splash screen, too.
    setTimeout(hideSplash, 0);
    if (!this.navReady) {
      this.navReady = true;
      setNavigatorReady();
      attempt('analytics', () => serviceLocator.navigation.onStateChange());
    }
    attempt('launch link', () => this.followLaunchLink());
  };

  /**
   * Once for each link. The screens are built anew after a failure, which the link may have caused, but also when
   * another one opens an Android app that was closed while its song played on.
   */
  private async followLaunchLink(): Promise<void> {
    const isRestart = takeRestart();
    const link = await Linking.getInitialURL();
    await delay(LAUNCH_LINK_DELAY);
    // One that came after the scripts had started is reported both ways.
    const isDone = isRestart || link === this.launchLink || link === this.latestLink;
    this.launchLink = link;
    // While nobody is signed in, the router itself keeps what only a member can open.
    if (link && !isDone) serviceLocator.resolve('deepLinks').navigate(link, true);
  }

  /** A link was opened while the app runs. Of those that come before there is a screen the last counts. */
  readonly onLink = async (link: string | null): Promise<void> => {
    if (!link) return;
    await delay(LINK_DELAY);
    this.latestLink = link;
    const isEarly = !this.navReady;
    await whenNavigatorIsReady();
    if (isEarly && link !== this.latestLink) return;
    attempt('link', () => serviceLocator.resolve('deepLinks').navigate(link, true));
  };

  /** What awaits the first member who uses the app, at the start or after a sign-in. */
  initialNavigationHandling(): void {
    if (this.initialized) return;
    this.initialized = true;
    const { resolve } = serviceLocator;
    attempt('launch notification', () => resolve('push').handleInitialNotification());
  }

  /** Applies what is known of the network at once, and what it says now once it has answered. */
  updateVelmsConfigAndInitFeatureFlags(): void {
    attempt('feature flags', updateFeatureFlags);
    attempt('configuration', async () => {
      await serviceLocator.config.update();
      updateFeatureFlags();
      await checkTOS();
    });
  }

  private followSession(): void {
    const { session } = serviceLocator;
    session.onLogin(this.onLogin);
    if (!session.userLoggedIn) this.updateVelmsConfigAndInitFeatureFlags();
  }

  private async restoreSession(): Promise<void> {
    const { log, session } = serviceLocator;
    log.info('[App] init session');
    try {
      const token = await session.init();
      log.info(token ? '[App] session initialized' : '[App] there is no active session');
    } catch (failure) {
      // Whoever cannot be signed in again can still sign in anew.
      runInAction(() => {
        session.ready = true;
      });
      throw failure;
    }
  }
}

/** Now, and whenever the connection is back. */
function reportLateSignOuts(): void {
  const { resolve } = serviceLocator;
  const connectivity = resolve('connectivity');
  reaction(
    () => connectivity.isConnected,
    (isConnected) => {
      if (isConnected) void resolve('auth').reportLateSignOuts();
    },
    { fireImmediately: true },
  );
}

function showStartFailure(failure: unknown): void {
  const { log } = serviceLocator;
  log.exception('[App] Error initializing the app', failure);
  if (!(failure instanceof Error)) return;
  log.error('INIT ERROR', failure);
  showAlert(
    'Error',
    'There was an error initializing the app.\n Do you want to copy the stack trace.',
    [{ text: 'Yes', onPress: () => setClipboard(failure.stack ?? '') }, { text: 'No' }],
  );
}

export const appInitManager = new AppInitManager();
