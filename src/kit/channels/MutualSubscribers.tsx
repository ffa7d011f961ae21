/*
 * Fetches which subscribers of a channel the viewer also follows, and draws them as a row of
 * avatars, or one icon, beside a sentence. The reply carries the full count and some user records;
 * the first of these, up to the limit, become models that serve both the avatars and the names.
 * The sentence is put together from linked names, with getSeparator between them and getTail at
 * the end. Both compare the count with the same limit, which keeps the commas, the "and" and the
 * number of others in step.
 */
import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { EntityRecord } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';
import { useApiFetch } from '@/network/rest/useApiFetch';

import { Avatar } from '../avatar/Avatar';
import { IconNext } from '../icons/IconNext';
import { Row } from '../layout/Row';
import type { SpacerProps } from '../layout/Spacer';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { AnimatedHeight } from '../status/AnimatedHeight';
import { MText } from '../typography/MText';
import { Typography } from '../typography/Typography';
import type { TextType } from '../typography/TypographyComponent';
import { channelAvatarUrl } from './channelAvatarUrl';
import { openChannel } from './openChannel';

const styles = themedStyleSheet({
  row: ['borderBottomHair', 'bcolorPrimaryBorder'],
  name: ['colorPrimaryText', 'fontMedium'],
});

/**
 * The negative margin slides each avatar after the first over the one before it. The text may
 * shrink, so a long sentence wraps within the row.
 */
const { overlapping, text } = StyleSheet.create({
  overlapping: { marginLeft: -15 },
  text: { flexShrink: 1 },
});

interface MutualSubscribersReply {
  /** How many there are, also of those who are not among the users. */
  count: number;
  /**
   * Can be fewer than the count. Only the first ones, up to the limit, are drawn.
   */
  users: EntityRecord[];
}

export interface MutualSubscribersProps extends Omit<SpacerProps, 'children'> {
  channel: UserModel;
  /** How many are named. */
  limit?: number;
  /**
   * A press on the sentence; the names in it have their own and open their channels.
   */
  onPress?: () => void;
  /**
   * When false, a group icon stands in their place.
   */
  avatars?: boolean;
  /** Whether they "follow" the channel or "are subscribed". */
  language?: 'subscribe' | 'follow';
  font?: TextType;
}

/** Which subscribers of a channel the viewer is subscribed to. Nothing if there are none. */
export const MutualSubscribers = observer(function MutualSubscribers({
  channel,
  limit = 3,
  onPress,
  avatars = true,
  language = 'subscribe',
  font = 'B2',
  ...spacing
}: MutualSubscribersProps) {
  const { result } = useMutualSubscribers(channel.guid);
  // Covers both a reply that has not come and a count of zero, so the row takes no space until
  // there is someone to name.
  if (!result?.count) return null;

  // The avatars and openChannel work with models, while the reply holds plain records.
  const users = result.users.slice(0, limit).map((record) => UserModel.create(record));
  // Given the app's navigation, openChannel pushes the channel inside a new "App" route, so this
  // works outside of any screen too.
  const open = (user: UserModel) => () =>
    openChannel(serviceLocator.navigation, { guid: user.guid, entity: user });
  return (
    <AnimatedHeight>
      <Row
        align="centerStart"
        containerStyle={styles.row}
        horizontal="L"
        spacingType="padding"
        vertical="S"
        {...spacing}
      >
        {avatars ? (
          users.map((user, index) => (
            <Row key={user.guid} containerStyle={index > 0 && overlapping}>
              <Avatar
                accessibilityLabel={user.username}
                border="primary"
                onPress={open(user)}
                size="tiny"
                source={{ uri: channelAvatarUrl(user) }}
              />
            </Row>
          ))
        ) : (
          <IconNext color="Link" name="group" size="small" />
        )}
        <Typography color="secondary" containerStyle={text} left="S" onPress={onPress} type={font}>
          {users.map((user, index) => (
            <Fragment key={user.guid}>
              {index > 0 && getSeparator(index === users.length - 1, result.count - limit)}
              <MText onPress={open(user)} style={styles.name}>{`@${user.username}`}</MText>
            </Fragment>
          ))}
          {` ${getTail(result.count, limit, language, channel.shownName)}`}
        </Typography>
      </Row>
    </AnimatedHeight>
  );
});

function useMutualSubscribers(guid: string) {
  return useApiFetch<MutualSubscribersReply>('api/v3/subscriptions/relational/also-subscribe-to', {
    params: { guid },
  });
}

/** @param unnamed how many there are beside those who are named; negative if more could be */
function getSeparator(isLast: boolean, unnamed: number): string {
  if (!isLast || unnamed > 0) return ', ';
  const and = serviceLocator.i18n.t('and');
  return unnamed === 0 ? `, ${and} ` : ` ${and} `;
}

function getTail(
  count: number,
  limit: number,
  language: MutualSubscribersProps['language'],
  user: string,
): string {
  const { i18n } = serviceLocator;
  // Zero or less means that the names cover everyone. The count passed on is then that of all, so
  // that 1 gives "is subscribed" and 2 "are subscribed"; otherwise it is that of the others alone.
  const others = count - limit;
  if (language === 'follow') {
    return others > 0
      ? i18n.t('channel.mutualSubscribers.followMany', { count: others, user })
      : i18n.t('channel.mutualSubscribers.follow', { count, user });
  }
  return others > 0
    ? i18n.t('channel.mutualSubscribers.descriptionMany', { count: others })
    : i18n.t('channel.mutualSubscribers.description', { count });
}
