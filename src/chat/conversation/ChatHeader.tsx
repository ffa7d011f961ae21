/*
 * Draws the top bar of a conversation from the room in the surrounding ChatRoomProvider. Until
 * that room and its members are there, it shows a bare header with a back button, or nothing if
 * the back button is hidden. Afterwards the room's name stands next to Faces, which chooses
 * between the group's avatar and those of the first few members.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { APP_URI } from '@/foundation/config/constants';
import { UNIT } from '@/foundation/styles/tokens';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Avatar } from '@/kit/avatar/Avatar';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { Delayed } from '@/kit/status/Delayed';
import { ChatRoomTypeEnum } from '@/network/graphql/enumerations';

import { type ChatRoomInfo, useChatRoomContext } from '../data/ChatRoomProvider';

/**
 * Members beyond this number are left out of the header without any sign that there are more.
 */
const MOST_FACES = 3;

const styles = StyleSheet.create({
  // As high with the border of the members' pictures as without.
  faces: { flexDirection: 'row', alignItems: 'center', minHeight: 40, marginRight: UNIT.S },
  overlapping: { marginLeft: -10 },
});

export interface ChatHeaderProps {
  /** The buttons at the right. */
  extra?: ReactNode;
  /**
   * Leaves out the back button, and with it the whole placeholder header while the room is
   * missing.
   */
  hideBack?: boolean;
}

/** Who is in the conversation. */
export function ChatHeader({ extra, hideBack }: ChatHeaderProps) {
  const room = useChatRoomContext().data?.chatRoom;
  // This covers loading as well as failure: without data there is no room, and a room without
  // members cannot fill the faces.
  if (!room?.members) {
    // Whoever cannot see the room, or has to wait for it, still needs the way out.
    return hideBack ? null : (
      <Delayed>
        <ScreenHeader back border />
      </Delayed>
    );
  }
  return (
    <ScreenHeader
      back={!hideBack}
      border
      extra={extra}
      leftComponent={<Faces room={room} />}
      title={room.node.name}
      titleType="B1"
    />
  );
}

function Faces({ room }: { room: ChatRoomInfo }) {
  const navigation = useNavigation<AppNavigation>();
  const { groupGuid, name, roomType } = room.node;
  // Both conditions are needed, since the avatar's address and the navigation are built from the
  // group's guid. A group room without one falls through to its members' pictures.
  if (roomType === ChatRoomTypeEnum.GroupOwned && groupGuid) {
    return (
      <View style={styles.faces}>
        <Avatar
          accessibilityLabel={name}
          onPress={() => navigation.navigate('GroupView', { guid: groupGuid })}
          size="tiny"
          source={{ uri: `${APP_URI}fs/v1/avatars/${groupGuid}/large` }}
        />
      </View>
    );
  }
  // The list is cut to its first three entries, and each picture after the first moves 10 points
  // to the left over its neighbour. Five members thus give three faces, two of them shifted.
  // Unlike the group's avatar, these cannot be pressed.
  return (
    <View style={styles.faces}>
      {room.members.edges.slice(0, MOST_FACES).map(({ node }, index) => (
        <View key={node.guid} style={index > 0 && styles.overlapping}>
          <Avatar border="primary" size="tiny" source={{ uri: node.iconUrl }} />
        </View>
      ))}
    </View>
  );
}
