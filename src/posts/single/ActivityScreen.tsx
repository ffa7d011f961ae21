import { StackActions } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import useLatestCallback from 'use-latest-callback';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { ActivityModel } from '@/models/entities/ActivityModel';
import type { BlogModel } from '@/models/entities/BlogModel';
import { GroupModel } from '@/models/entities/GroupModel';
import { FLAG_VIEW } from '@/network/config/permissionFlags';
import { LoadGuard } from '@/network/sessions/accountBoundary';

import { GroupContextProvider } from '../contexts/GroupContext';
import { ActivityScreenContent } from './ActivityScreenContent';
import { SingleEntityStore } from './SingleEntityStore';

type Props = RouteScreenProps<'Activity'>;

/** One post in full, which a list has handed over or a link names. */
function ActivityScreen({ route: { params }, navigation }: Props) {
  const [store] = useState(() => new SingleEntityStore());
  const [isLoading, setIsLoading] = useState(false);
  const [loads] = useState(() => new LoadGuard());
  const close = useCloseOnce();

  const showPost = async () => {
    const isWanted = loads.start();
    const known = findKnownPost(params);
    if (known && known === params.entity) {
      // The post of the list itself: what the member does here shows there too.
      store.setEntity(known);
      void serviceLocator.resolve('entities').bringUpToDate(known, getUrn(params));
    } else {
      setIsLoading(!known);
      await store.loadEntity(getUrn(params), known);
      // Who has left meanwhile must not be led back from where they are now.
      if (!isWanted()) return;
      setIsLoading(false);
      if (store.errorLoading) return;
    }
    const { entity } = store;
    if (!entity) {
      const { i18n } = serviceLocator;
      showNotification(i18n.t('settings.reportedContent.postNotFound'), 'info', 3000);
    }
    if (!entity?.can(FLAG_VIEW, true)) {
      close();
      return;
    }
    // Something else may lie on top by now.
    const replace = (name: string, place: object) =>
      navigation.dispatch({
        ...StackActions.replace(name, place),
        target: navigation.getState().key,
      });
    if (entity instanceof GroupModel) {
      replace('GroupView', { group: entity, ...params });
    } else if (!known && entity.subtype === 'blog') {
      const { focusedCommentUrn } = params;
      const place = { blog: entity as BlogModel, focusedCommentUrn };
      if (navigation.getState().routeNames.includes('BlogView')) {
        replace('BlogView', place);
      } else {
        // The stack of a section has no blogs, and the one around it would replace all sections.
        navigation.push('BlogView', place);
        close();
      }
    }
    entity.sendViewed('single');
  };

  const onOpen = useLatestCallback(showPost);
  useEffect(() => {
    void onOpen();
    return () => loads.cancel();
  }, [loads, onOpen]);

  const { entity, errorLoading } = store;
  if (entity instanceof ActivityModel) {
    return (
      <GroupContextProvider group={params.group}>
        <ActivityScreenContent entity={entity} />
      </GroupContextProvider>
    );
  }
  return (
    <Screen safe>
      <ScreenHeader back />
      {isLoading && <CenteredLoading />}
      {errorLoading && !isLoading && (
        <ErrorLoading message={serviceLocator.i18n.t('cantLoad')} tryAgain={showPost} />
      )}
    </Screen>
  );
}

export default observer(ActivityScreen);

/** What the route has brought, unless it only names the post, or the viewer has deleted that. */
function findKnownPost({ entity }: Props['route']['params']): ActivityModel | undefined {
  const post = entity && ActivityModel.checkOrCreate(entity);
  return post?.getOwner() && !post.is_deleted ? post : undefined;
}

function getUrn({ entity, guid }: Props['route']['params']): string {
  return entity?.urn || `urn:activity:${entity?.guid || entity?.entity_guid || guid}`;
}
