import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useCallback, useEffect } from 'react';
import useLatestCallback from 'use-latest-callback';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { askBeforeLeaving } from '@/network/sessions/unsavedWork';
import { onBackPress } from '@/platform/backButton';

import type { ComposeStore } from '../store/createComposeStore';
import { getWriting } from '../store/PostDraft';
import type { DiscardQuestion } from './DiscardSheet';

/**
 * Has the member asked before they lose what they have written. Answers with how they close the composer,
 * which the back button does too: a text alone then goes without a question.
 */
export function useLeaving(
  store: ComposeStore,
  navigation: AppNavigation,
  question: RefObject<DiscardQuestion | null>,
): () => void {
  /** Whether the member has given the post up. */
  const giveUp = useLatestCallback(async () => {
    const isGivenUp = (await question.current?.ask()) ?? true;
    if (isGivenUp) store.clear();
    return isGivenUp;
  });

  const close = useLatestCallback(async () => {
    const { attachments, embed, posting } = store;
    // What is on its way goes on without the screen.
    if (!posting) {
      if (!attachments.hasAttachment && !embed.hasRichEmbed) store.clear();
      else if (!(await giveUp())) return;
    }
    navigation.goBack();
  });
  useFocusEffect(
    useCallback(
      () =>
        onBackPress(() => {
          void close();
          return true;
        }),
      [close],
    ),
  );

  useEffect(() => {
    const { session } = serviceLocator;
    const { guid } = session;
    const isAtRisk = () => session.guid === guid && !store.posting && Boolean(getWriting(store));
    const stopAsking = askBeforeLeaving(async () => !isAtRisk() || giveUp());
    // Links lead to screens below, for which the composer would have to go.
    const stopListening = navigation.addListener('beforeRemove', (event) => {
      if (!isAtRisk()) return;
      event.preventDefault();
      void giveUp().then((isGivenUp) => isGivenUp && navigation.dispatch(event.data.action));
    });
    return () => {
      stopAsking();
      stopListening();
    };
  }, [store, navigation, giveUp]);
  return () => void close();
}
