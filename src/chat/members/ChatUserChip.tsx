/*
 * Draws a picked member as a pill with the name and a cross. The whole pill is the button, and the
 * parent decides through onPress what a press does. As an observer it redraws when observable data
 * behind the name changes.
 */
import { observer } from 'mobx-react-lite';

import { PressableScale } from '@/kit/buttons/PressableScale';
import { Icon } from '@/kit/icons/Icon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B2 } from '@/kit/typography/texts';
import type { UserModel } from '@/models/entities/UserModel';

/**
 * The width limit and the shrinking name work together: a long name is cut to one line and leaves
 * room for the cross.
 */
const styles = themedStyleSheet({
  place: [{ maxWidth: '100%' }],
  pill: [
    'bgIconBackground',
    {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      borderRadius: 16,
      paddingHorizontal: 12,
      paddingVertical: 6,
    },
  ],
  name: [{ flexShrink: 1 }],
});

interface ChatUserChipProps {
  user: UserModel;
  onPress: () => void;
}

/** Somebody who was picked. A press puts them back. */
export const ChatUserChip = observer(function ChatUserChip({ user, onPress }: ChatUserChipProps) {
  const name = user.shownName;
  return (
    <PressableScale
      accessibilityLabel={`Remove ${name}`}
      innerStyle={styles.pill}
      onPress={onPress}
      style={styles.place}
    >
      <B2 font="bold" numberOfLines={1} style={styles.name}>
        {name}
      </B2>
      <Icon name="close" size={15} />
    </PressableScale>
  );
});
