/*
 * Asks at intervals how many chat requests are pending and shows the number as a row that leads to
 * them. It takes no space in the list until there is a number above zero.
 */
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { UNIT } from '@/foundation/styles/tokens';
import { MPressable } from '@/kit/buttons/MPressable';
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { IconCircled } from '@/kit/icons/IconCircled';
import { Column } from '@/kit/layout/Column';
import { B1, B2 } from '@/kit/typography/texts';
import { useGetTotalRoomInviteRequestsQuery } from '@/network/graphql/generated';

import { listRow } from './listRow';

// As wide as the pictures below.
const styles = StyleSheet.create({ icon: { padding: UNIT.S } });

/** In milliseconds. */
const INTERVAL = 30_000;

/** Leads to the requests, while there are any. */
function PlainChatRequestCount({ onPress }: { onPress: () => void }) {
  // The query is enabled only while the screen is in focus, so the interval does not go on asking
  // behind other screens. A number that was already loaded stays in `data` meanwhile.
  const { data } = useGetTotalRoomInviteRequestsQuery(undefined, {
    enabled: useIsFocused(),
    refetchInterval: INTERVAL,
  });
  // Covers a number that has not arrived, whether still loading or failed, as well as a plain
  // zero, so neither state shows a row.
  if (!data?.totalRoomInviteRequests) return null;
  return (
    <MPressable onPress={onPress} style={listRow}>
      <IconCircled name="chat" size="medium" style={styles.icon} />
      <Column flex>
        <B1 font="medium">Chat request</B1>
        <B2 color="secondary" numberOfLines={1}>
          {`${data.totalRoomInviteRequests} pending requests`}
        </B2>
      </Column>
    </MPressable>
  );
}

export const ChatRequestCount = withErrorBoundary(PlainChatRequestCount, 'ChatRequestCount');
