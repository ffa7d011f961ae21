/*
 * Loads the suggested tags into a shared store when it appears and passes taps on them back to
 * that store. Tags that are already there stay in view while a new load runs or after it fails.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { useLegacyStores } from '@/models/stores/getStores';
import { type TagLooks, TagSelect } from './TagSelect';

/** The tags that the network offers the member, fresh each time they are shown. */
export const SuggestedTags = observer(function SuggestedTags(looks: TagLooks) {
  const { hashtag: store } = useLegacyStores();
  // `void` drops the promise, since an effect may return only a cleanup function.
  useEffect(() => void store.loadSuggested(), [store]);

  // An empty list that is neither loading nor failed falls through to an empty `TagSelect`.
  if (store.suggested.length === 0) {
    if (store.loading) return <CenteredLoading />;
    if (store.errorLoading) {
      return (
        <ErrorLoading
          message={serviceLocator.i18n.t('cantLoad')}
          tryAgain={() => void store.loadSuggested()}
        />
      );
    }
  }
  return (
    <TagSelect
      {...looks}
      disableSort
      onTagAdded={(tag) => store.select(tag)}
      onTagDeleted={(tag) => store.deselect(tag)}
      tags={store.suggested}
    />
  );
});
