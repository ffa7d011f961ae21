import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import { B1 } from '@/kit/typography/texts';
import type { ChannelStore } from '../createChannelStore';

const styles = themedStyleSheet({
  bar: [
    'borderBottomHair',
    'bcolorPrimaryBorder',
    { height: 50, justifyContent: 'center', alignItems: 'flex-start', paddingHorizontal: 20 },
  ],
  current: ['borderBottom2x', 'bcolorTabBorder'],
  count: ['colorPrimaryText'],
});

/** Changes between the posts that are out and those that are yet to come. */
export const ScheduledBar = observer(function ScheduledBar({ store }: { store: ChannelStore }) {
  const toggle = useSingleTap(() => store.toggleScheduled());
  const { entities, errorLoading, loaded, scheduledCount } = store.feedStore;
  const isOffered = entities.length > 0 && scheduledCount > 0;
  // Once the last of them is out or deleted, there is no other way to the rest of the channel.
  const isWayBack = store.showScheduled && (loaded || errorLoading);
  if (!isOffered && !isWayBack) return null;
  return (
    <View style={styles.bar}>
      <Pressable
        accessibilityRole="button"
        accessibilityState={{ selected: store.showScheduled }}
        aria-pressed={store.showScheduled}
        hitSlop={12}
        onPress={toggle}
        style={store.showScheduled && styles.current}
      >
        <B1 color="secondary">
          {`${serviceLocator.i18n.t('channel.viewScheduled')}: `}
          <MText style={styles.count}>{scheduledCount}</MText>
        </B1>
      </Pressable>
    </View>
  );
});
