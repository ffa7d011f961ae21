/*
 * Shows the onboarding steps with a progress bar, a menu to hide them and a message when loading
 * fails. `useFollowedProgress` does the asking: it polls while the screen is focused and the app
 * in use, and each reply passes through an `updateState` that decides whether the screen is
 * finished. Finishing happens once, stops the polling, closes the screen and shows a notification.
 * Hiding stores a date in the settings, up to which `isOnboardingHidden` answers true.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { IconButton } from '@/kit/icons/IconButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { Topbar } from '@/kit/topbar/Topbar';
import { MText } from '@/kit/typography/MText';
import { useIsAppInUse } from '@/platform/useIsAppInUse';
import { SheetMenu } from '../../SheetMenu';
import { onboardingSteps } from './onboardingSteps';
import { ProgressBar } from './ProgressBar';
import { StepRow } from './StepRow';
import { ONGOING_GROUP, useOnboardingProgress } from './useOnboardingProgress';

/** In milliseconds. */
const POLL_INTERVAL = 2000;
/**
 * Time between the deciding reply and the closing, during which the screen still shows its
 * progress.
 */
const FAREWELL_DELAY = 300;
const FAREWELL_DURATION = 4000;
const HOUR = 60 * 60 * 1000;

const styles = themedStyleSheet({
  screen: ['bgPrimaryBackground', 'flexContainer'],
  content: ['alignSelfCenterMaxWidth'],
  panel: ['padding4x', 'marginVertical2x'],
  header: ['rowJustifySpaceBetween', 'alignCenter', 'marginBottom4x'],
  title: ['fontXXL', 'bold', 'colorPrimaryText', { flexShrink: 1 }],
  failure: ['fontXL', 'colorSecondaryText', 'textCenter', 'padding4x'],
  tryAgain: ['fontL'],
});

/** The first steps in the network, and how many of them the member has taken. */
export default observer(function OnboardingScreen({ navigation }: RouteScreenProps<'Onboarding'>) {
  const { i18n } = serviceLocator;
  const [isMenuOpen, setMenuOpen] = useState(false);
  const { progress, hasFailed, load } = useFollowedProgress();

  // Drops steps whose id the app does not know. With `NewestStep` and `VerifyEmailStep` in the
  // reply, only the second is left and gets index 0, so `isFirst` goes to the first row drawn, not
  // the first sent.
  const knownSteps = (progress?.steps ?? []).flatMap(({ id, is_completed: isDone }) => {
    const step = onboardingSteps[id];
    return step ? { id, step, isDone } : [];
  });

  const hide = () => {
    hideOnboarding(48 * HOUR);
    setMenuOpen(false);
    navigation.goBack();
  };

  return (
    <View style={styles.screen}>
      <Topbar navigation={navigation} />
      {hasFailed ? (
        <MText accessibilityRole="button" onPress={load} style={styles.failure}>
          {i18n.t('onboarding.couldntLoadStatus')}
          {'\n\n'}
          <MText style={styles.tryAgain}>{i18n.t('tryAgain')}</MText>
        </MText>
      ) : progress ? (
        <ScrollView contentContainerStyle={styles.content}>
          <View style={styles.panel}>
            <View style={styles.header}>
              <MText accessibilityRole="header" style={styles.title}>
                {i18n.t(
                  progress.id === ONGOING_GROUP
                    ? 'onboarding.improveExperience'
                    : 'onboarding.completeToEarn',
                )}
              </MText>
              <IconButton
                accessibilityLabel={i18n.t('onboarding.hidePanel')}
                color="PrimaryText"
                name="more"
                onPress={() => setMenuOpen(true)}
              />
            </View>
            <ProgressBar progress={progress.completed_pct} />
          </View>
          {knownSteps.map(({ id, step, isDone }, index) => (
            <StepRow key={id} {...{ step, isDone, navigation }} isFirst={index === 0} />
          ))}
        </ScrollView>
      ) : (
        <CenteredLoading />
      )}
      {isMenuOpen && (
        <SheetMenu onClose={() => setMenuOpen(false)}>
          <BottomSheetButton action onPress={hide} text={i18n.t('onboarding.hidePanel')} />
        </SheetMenu>
      )}
    </View>
  );
});

/** Asks for news as long as the screen is in view, and ends it when there is nothing left to do. */
function useFollowedProgress() {
  const close = useCloseOnce();
  // A ref and not state: the poll and the reply handler must see the change at once, and no render
  // depends on it.
  const isOver = useRef(false);

  const finish = () => {
    if (isOver.current) return;
    isOver.current = true;
    setTimeout(() => {
      close();
      const text = serviceLocator.i18n.t('onboarding.onboardingCompleted');
      showNotification(text, 'success', FAREWELL_DURATION);
    }, FAREWELL_DELAY);
  };

  // `held` is undefined before anything is known, so a first reply never counts as moving on. If
  // `InitialOnboardingGroup` is held and `OngoingOnboardingGroup` arrives, onboarding is hidden
  // for two hours and the held group is returned, so its steps stay on screen until it closes. The
  // `false` at the end turns off `noPreload`.
  const store = useOnboardingProgress((reply, held) => {
    const hasMovedOn = held !== undefined && reply.id !== held.id;
    if (hasMovedOn) hideOnboarding(2 * HOUR);
    if (hasMovedOn || reply.is_completed) finish();
    return hasMovedOn ? held : reply;
  }, false);

  // The rejection is swallowed because the failure is read from `store.error` below.
  const load = useCallback(() => void store.fetch().catch(() => undefined), [store]);
  const isInUse = useIsAppInUse();
  useFocusEffect(
    useCallback(() => {
      // When the app goes out of use the callback changes, the cleanup stops the timer, and
      // nothing is started until it is in use again.
      if (!isInUse) return undefined;
      const poll = () => {
        // Without a result there is no polling: a first load that failed is repeated only by a
        // tap. `loading` keeps requests from overlapping.
        if (store.result && !store.loading && !isOver.current) load();
      };
      // Asks at once on return to the screen, without waiting for the first interval.
      poll();
      const timer = setInterval(poll, POLL_INTERVAL);
      return () => clearInterval(timer);
    }, [store, load, isInUse]),
  );

  const { result: progress, loading, error } = store;
  // The store forgets a failure when it asks again: what shows would change to and fro with each poll.
  const [lastError, setLastError] = useState(error);
  // Setting state while rendering is allowed here because the comparison ends it after one repeat.
  // The error is taken over only once a request has ended, so a success clears it.
  if (!loading && error !== lastError) setLastError(error);
  // With progress held, the message stays during each new poll. Without any, a retry hides it and
  // shows the loading indicator.
  return { progress, load, hasFailed: Boolean(lastError && (progress || !loading)) };
}

/**
 * Counts from now: 48 * HOUR gives a date 172,800,000 ms ahead.
 */
function hideOnboarding(duration: number): void {
  serviceLocator.resolve('settings').setIgnoreOnboarding(new Date(Date.now() + duration));
}
