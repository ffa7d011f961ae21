/*
 * Draws the top of the screen of a single post: the usual owner block with a back button before it
 * and the menu of the post after it. Above it, for some owners the viewer does not subscribe to,
 * stands a line of subscribers they have in common.
 */
import { observer } from 'mobx-react-lite';

import type { AppNavigation } from '@/frame/navigation/routes';
import { MutualSubscribers } from '@/kit/channels/MutualSubscribers';
import { FloatingBackButton } from '@/kit/screens/FloatingBackButton';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { ActivityActionSheet } from '../menu/ActivityActionSheet';
import OwnerBlock from '../owner/OwnerBlock';
import { pushInteractionsScreen } from './pushInteractionsScreen';

/**
 * Puts the back button, which floats by default, into the flow of the row. `as const` keeps
 * 'relative' a literal, as the style type asks.
 */
const inRow = { position: 'relative', top: 0, marginLeft: -8 } as const;

interface ActivityOwnerProps {
  entity: ActivityModel;
  navigation: AppNavigation;
  onTranslate: () => unknown;
}

/** The header of a post's own screen. */
export const ActivityOwner = observer(function ActivityOwner({
  entity,
  navigation,
  onTranslate,
}: ActivityOwnerProps) {
  const owner = entity.getOwner();
  // A post without an owner has nothing to fill the block with, but the viewer still needs a way
  // back.
  if (!owner) return <ScreenHeader back />;
  return (
    <>
      {!!owner.zuro && !owner.subscribed && (
        <MutualSubscribers
          avatars={false}
          channel={owner}
          font="B3"
          language="follow"
          limit={2}
          onPress={() =>
            pushInteractionsScreen({ entity: owner, interaction: 'subscribersYouKnow' })
          }
        />
      )}
      <OwnerBlock
        entity={entity}
        leftToolbar={<FloatingBackButton onPress={() => navigation.goBack()} style={inRow} />}
        navigation={navigation}
        rightToolbar={
          <ActivityActionSheet entity={entity} navigation={navigation} onTranslate={onTranslate} />
        }
      />
    </>
  );
});
