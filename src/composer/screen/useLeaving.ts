import { StackActions, useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import useLatestCallback from 'use-latest-callback';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { confirm } from '@/kit/sheets/Confirm';
import { askBeforeLeaving } from '@/network/sessions/unsavedWork';
import { onBackPress } from '@/platform/backButton';

import type { ComposeStore } from '../store/createComposeStore';
import { getWriting } from '../store/postDrafts';

/**
 * Has the member asked before they lose what they have written. Answers with how they close the composer,
 * which the back button does too: a text alone then goes without a question.
 */
export function useLeaving(store: ComposeStore, navigation: AppNavigation): () => void {
  /** Whether the member has given the post up. */
  const giveUp = useLatestCallback(async () => {
    const { i18n } = serviceLocator;
    const isGivenUp = await confirm({
      title: i18n.t('capture.discardPost'),
      description: i18n.t('capture.discardPostDescription'),
      actionText: i18n.t('capture.yesDiscard'),
      cancelText: i18n.t('capture.keepEditing'),
    });
    if (isGivenUp) store.clear();
    return isGivenUp;
  });

  const close = useLatestCallback(async () => {
    const { attachments, embed, posting } = store;
    const isMoreThanText = attachments.hasAttachment || embed.hasRichEmbed;
    // What is on its way goes on without the screen.
    if (!posting) {
      if (!isMoreThanText || store.isUnchanged()) store.clear();
      else if (!(await giveUp())) return;
    }
    closeStack(navigation);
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
      // Another post was published above this one.
      if (event.data.action.type === 'POP_TO_TOP') closeCardsAbove(navigation);
      else void giveUp().then((isGivenUp) => isGivenUp && navigation.dispatch(event.data.action));
    });
    return () => {
      stopAsking();
      stopListening();
    };
  }, [store, navigation, giveUp]);
  return () => void close();
}

/** Closes the composer below the sheet with the question, which has yet to fall. */
function closeStack(navigation: AppNavigation): void {
  const card = navigation.getParent();
  card?.dispatch({ ...StackActions.pop(), target: card.getState().key });
}

function closeCardsAbove(navigation: AppNavigation): void {
  const card = navigation.getParent();
  const toComposer = StackActions.popTo('Compose', undefined, { merge: true });
  card?.dispatch({ ...toComposer, target: card.getState().key });
}
