/*
 * Shows a channel's description, shortened to four lines with a toggle for the rest. As an
 * observer it is drawn again when an observable `briefdescription` changes, for example after an
 * edit, and an error while drawing stays within its own boundary.
 */
import { observer } from 'mobx-react-lite';

import { decodeText } from '@/foundation/text/decodeText';
import type { AppNavigation } from '@/frame/navigation/routes';
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { Spacer } from '@/kit/layout/Spacer';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FadingReadMore } from '@/kit/text/FadingReadMore';
import type { UserModel } from '@/models/entities/UserModel';

const styles = themedStyleSheet({
  text: ['fontL', 'colorSecondaryText', { lineHeight: 22 }],
  toggle: ['fontL', 'fontBold'],
});

interface ChannelDescriptionProps {
  channel: UserModel;
  navigation: AppNavigation;
}

/** What a channel says about itself. */
export const ChannelDescription = withErrorBoundary(
  observer(function ChannelDescription({ channel, navigation }: ChannelDescriptionProps) {
    // Returns before the `Spacer`, so a channel without a description leaves no gap.
    if (!channel.briefdescription) return null;
    return (
      <Spacer top="S">
        <FadingReadMore
          navigation={navigation}
          numberOfLines={4}
          style={styles.text}
          text={decodeText(channel.briefdescription)}
          toggleStyle={styles.toggle}
        />
      </Spacer>
    );
  }),
);
