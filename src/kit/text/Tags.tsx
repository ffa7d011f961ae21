import { chunk } from 'es-toolkit/array/chunk';
import { memo } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { type AnyNavigation, isAppNavigation, openChannel } from '../channels/openChannel';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';
import { splitTags, type Tag, type TagKind } from './splitTags';

/** Long texts with many links are drawn in pieces: one huge text element is slow to lay out. */
const PARTS_PER_ELEMENT = 50;

const MARKS: Partial<Record<TagKind, string>> = { hash: '#', cash: '$', tag: '@' };

const styles = themedStyleSheet({ link: ['colorLink'] });

export interface TagsProps {
  /** The text. */
  children?: string;
  style?: StyleProp<TextStyle>;
  /** Where mentions and tags open. Without it they stand out, but cannot be pressed. */
  navigation?: AnyNavigation;
  selectable?: boolean;
}

/** A member's text, in which links, hashtags, cashtags and mentions can be pressed. */
export const Tags = memo(function Tags({
  children = '',
  style,
  navigation,
  selectable = true,
}: TagsProps) {
  const elements = chunk(splitTags(children), PARTS_PER_ELEMENT);
  return elements.map((parts, element) => (
    <MText key={element} selectable={selectable} style={style}>
      {parts.map((part, index) =>
        typeof part === 'string' ? (
          part
        ) : (
          <TagText key={index} kind={part.kind} navigation={navigation} token={part.token} />
        ),
      )}
    </MText>
  ));
});

/** While a text is written it changes with every key, but most of its tags don't. */
const TagText = memo(function TagText({ navigation, ...tag }: Tag & Pick<TagsProps, 'navigation'>) {
  return (
    <Text
      accessibilityRole={navigation && 'link'}
      onPress={navigation && (() => openTag(tag, navigation))}
      style={styles.link}
    >
      {`${MARKS[tag.kind] ?? ''}${tag.token}`}
    </Text>
  );
});

function openTag({ kind, token }: Tag, navigation: AnyNavigation): void {
  switch (kind) {
    case 'url':
    case 'shortUrl':
      serviceLocator.resolve('openURL').open(token);
      break;
    case 'wwwUrl':
      serviceLocator.resolve('openURL').open(`https://${token}`);
      break;
    case 'tag':
      openChannel(navigation, { username: token });
      break;
    case 'hash':
    case 'cash':
      openSearch(navigation, `${MARKS[kind]}${token}`);
      break;
  }
}

function openSearch(navigation: AnyNavigation, query: string): void {
  if (isAppNavigation(navigation)) {
    navigation.push('App', { screen: 'DiscoverySearch', params: { query } });
  } else {
    navigation.push('DiscoverySearch', { query });
  }
}
