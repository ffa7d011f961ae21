/*
 * Lists the facts of a channel as labelled rows, from the channel record in the store and a group
 * count that is asked for separately. Nothing is drawn without a channel, and a spinner stands in
 * until the count arrives, so the rows appear together. Each row goes through `Fact`, which
 * decides by the type of its child whether to wrap it in text.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { TranslationKey } from '@/foundation/i18n/TranslationKey';
import { decodeText } from '@/foundation/text/decodeText';
import type { AppNavigation } from '@/frame/navigation/routes';
import { abbrev } from '@/kit/controls/abbrev';
import { LabeledComponent } from '@/kit/controls/LabeledComponent';
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Tags } from '@/kit/text/Tags';
import { MText } from '@/kit/typography/MText';
import { ChannelBadges } from '@/posts/owner/ChannelBadges';
import { SocialLinks } from '../../social-links/SocialLinks';
import type { ChannelStore } from '../createChannelStore';

const styles = themedStyleSheet({
  page: ['paddingHorizontal4x', 'paddingVertical2x'],
  value: ['fontL', 'colorPrimaryText', { lineHeight: 22 }],
});

interface ChannelAboutTabProps {
  store: ChannelStore;
  navigation: AppNavigation;
}

/** All that is known about a channel. */
export const ChannelAboutTab = withErrorBoundary(
  observer(function ChannelAboutTab({ store, navigation }: ChannelAboutTabProps) {
    const [groupCount, setGroupCount] = useState<number>();
    // `void` makes the effect return undefined instead of the promise, because React takes what an
    // effect returns for its cleanup. Another store asks for the count again.
    useEffect(() => void store.getGroupCount().then(setGroupCount), [store]);
    const { channel } = store;
    if (!channel) return null;
    // Compared with undefined because 0 is a real answer: a plain falsy check would keep a channel
    // without groups on the spinner.
    if (groupCount === undefined) return <CenteredLoading />;

    // `time_created` is taken as seconds while dayjs wants milliseconds, hence the factor:
    // 1700000000 becomes 1700000000000 and reads "Nov 2023".
    const { briefdescription, tags, time_created, dob, social_profiles } = channel;
    const hasBadge = channel.pro || channel.zuro || channel.verified || channel.founder;
    return (
      <View style={styles.page}>
        {briefdescription !== '' && (
          <Fact label="channel.edit.bio">
            <Tags navigation={navigation} style={styles.value}>
              {decodeText(briefdescription)}
            </Tags>
          </Fact>
        )}
        {tags.length > 0 && (
          <Fact label="channel.edit.hashtags">{tags.map((tag) => `#${tag}`).join(' ')}</Fact>
        )}
        <Fact label="joined">
          {time_created ? dayjs(Number(time_created) * 1000).format('MMM YYYY') : ''}
        </Fact>
        {dob && <Fact label="channel.edit.dob">{dob}</Fact>}
        {hasBadge && (
          <Fact label="channel.badges">
            <ChannelBadges channel={channel} />
          </Fact>
        )}
        <Fact label="discovery.filters.groups">{String(groupCount)}</Fact>
        <Fact label="subscribers">{String(channel.subscribers_count ?? 0)}</Fact>
        <Fact label="views">{String(abbrev(channel.impressions ?? 0, 1))}</Fact>
        <Fact label="subscriptions">{String(channel.subscriptions_count)}</Fact>
        {social_profiles.length > 0 && (
          <Fact label="channel.edit.links">
            <SocialLinks socialLinks={social_profiles} />
          </Fact>
        )}
      </View>
    );
  }),
);

function Fact({ label, children }: { label: TranslationKey; children: ReactNode }) {
  // Only strings get the selectable text, which is why the counts above go through `String()`: a
  // bare number would be passed on without an `MText` around it. An empty string is a string too,
  // so the row keeps its label with an empty value.
  return (
    <LabeledComponent label={serviceLocator.i18n.t(label)}>
      {typeof children === 'string' ? (
        <MText selectable style={styles.value}>
          {children}
        </MText>
      ) : (
        children
      )}
    </LabeledComponent>
  );
}
