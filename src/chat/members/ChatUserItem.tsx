/*
 * Draws one member as a row with a picture, a name and a username, for search results as well as
 * for the members of a room. It takes either a UserModel or an edge from the members query and
 * reduces both to the same few values. Whether onPress is given decides between a plain row and
 * one that acts as a checkbox.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UNIT } from '@/foundation/styles/tokens';
import { Avatar } from '@/kit/avatar/Avatar';
import { MPressable } from '@/kit/buttons/MPressable';
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { IconCircled } from '@/kit/icons/IconCircled';
import { Column } from '@/kit/layout/Column';
import { B1, B2 } from '@/kit/typography/texts';
import { UserModel } from '@/models/entities/UserModel';
import type { GetChatRoomMembersQuery } from '@/network/graphql/generated';

import { listRow } from '../rooms/listRow';

/**
 * One edge of a members page. The member's own fields lie under node.
 */
export type ChatMember = GetChatRoomMembersQuery['chatRoomMembers']['edges'][number];

// As wide as the picture whose place it takes.
const styles = StyleSheet.create({ check: { padding: (UNIT.XL2 - UNIT.XL) / 2 } });

interface ChatUserItemProps {
  user: UserModel | ChatMember;
  /** Without it the row cannot be pressed. */
  onPress?: () => void;
  /** Shows a check mark in place of the picture. */
  selected?: boolean;
  /** Stands at the right. */
  extra?: ReactNode;
}

/** Somebody to talk with. */
export const ChatUserItem = observer(function ChatUserItem({
  user,
  onPress,
  selected,
  extra,
}: ChatUserItemProps) {
  // The class check tells the two shapes apart, so a model has to arrive as a real instance. A
  // plain copy of one would be taken for an edge and fail on the missing node.
  const { guid, name, username } = user instanceof UserModel ? user : user.node;
  const picture = user instanceof UserModel ? user.getAvatarSource() : { uri: user.node.iconUrl };
  // Built once for both kinds of row. An empty name falls back to the username, which is also
  // shown below it.
  const content = (
    <>
      {selected ? (
        <IconCircled
          backgroundColor={serviceLocator.styles.getColor('IconActive')}
          color="PrimaryBackground"
          name="check"
          size={20}
          style={styles.check}
        />
      ) : (
        <Avatar recyclingKey={guid} size="small" source={picture} />
      )}
      <Column flex>
        <B1 font="medium" numberOfLines={1}>
          {name || username}
        </B1>
        <B2 color="secondary" numberOfLines={1}>
          {`@${username}`}
        </B2>
      </Column>
      {extra}
    </>
  );
  // What cannot be pressed must not hold a button.
  if (!onPress) return <View style={listRow}>{content}</View>;
  // Announced as a checkbox, and an absent selected is turned into false so that the row has a
  // definite state.
  return (
    <MPressable
      accessibilityRole="checkbox"
      aria-checked={Boolean(selected)}
      onPress={onPress}
      style={listRow}
    >
      {content}
    </MPressable>
  );
});

/**
 * The form imported by the member list and the search, so that a row that fails to render is
 * caught at the row.
 */
export default withErrorBoundary(ChatUserItem, 'ChatUserItem');
