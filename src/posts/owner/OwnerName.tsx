/*
 * Decides how a person is called and writes it on one line. Both the text and the extra username
 * rest on `hasOwnName`, so the username is never written twice.
 */
import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';

import { FONT_FAMILY } from '@/foundation/styles/tokens';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import { B2 } from '@/kit/typography/texts';
import type { UserModel } from '@/models/entities/UserModel';

const styles = themedStyleSheet({
  username: ['colorSecondaryText', { fontFamily: FONT_FAMILY.bold }],
  plainUsername: ['colorSecondaryText'],
});

/**
 * An empty or missing name does not count, nor does one equal to the username. The comparison is
 * exact, so 'Ines' beside 'ines' is a name of its own.
 */
const hasOwnName = ({ name, username }: UserModel) => Boolean(name) && name !== username;

/**
 * For callers that have room for one name only, without the username beside it.
 */
export const getDisplayName = (user: UserModel) => (hasOwnName(user) ? user.name : user.username);

interface OwnerNameProps extends Pick<ComponentProps<typeof B2>, 'onPress'> {
  owner: UserModel;
  /** Writes the username beside the name in plain letters. */
  plainUsername?: boolean;
}

/** Who it is, with the username beside a name that is another. */
export const OwnerName = observer(function OwnerName({
  owner,
  plainUsername,
  onPress,
}: OwnerNameProps) {
  return (
    <B2 font="bold" numberOfLines={1} onPress={onPress}>
      {getDisplayName(owner)}
      {hasOwnName(owner) && (
        <MText style={plainUsername ? styles.plainUsername : styles.username}>
          {` @${owner.username}`}
        </MText>
      )}
    </B2>
  );
});
