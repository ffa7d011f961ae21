/*
 * Draws tags as a wrapping row of pills and reports taps to the owner. It changes no tag itself:
 * the owner's callback does, and the pill, which observes its tag, is drawn anew. When sorting is
 * on, the list reads `selected` as well, so a tapped tag also changes its place.
 */
import { sortBy } from 'es-toolkit/array/sortBy';
import { observer } from 'mobx-react-lite';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { PressableScale } from '@/kit/buttons/PressableScale';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import type { Hashtag } from '@/models/services/HashtagService';
import { useLegacyStores } from '@/models/stores/getStores';

const styles = themedStyleSheet({
  container: [{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start' }],
  pill: ['bgPrimaryBackground', { flexDirection: 'row', borderRadius: 18, margin: 2, padding: 8 }],
  current: ['bcolorPrimaryBorder', 'border'],
  text: [{ fontFamily: 'Roboto_400Regular', paddingRight: 5 }],
  selectedText: ['colorLink'],
});

/**
 * These follow the defaults in the style lists and so win over them; only the border of the
 * current tag comes later still.
 */
export interface TagLooks {
  containerStyle?: StyleProp<ViewStyle>;
  tagStyle?: StyleProp<ViewStyle>;
  tagSelectedStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textSelectedStyle?: StyleProp<TextStyle>;
}

export interface TagSelectProps extends TagLooks {
  tags: readonly Hashtag[];
  /**
   * Return the promise of the request: the pill takes no further tap until it is through. A
   * callback that returns nothing gives up that hold.
   */
  onTagAdded: (tag: Hashtag) => unknown;
  onTagDeleted: (tag: Hashtag) => unknown;
  /** Leaves the tags in their order instead of putting the selected ones first. */
  disableSort?: boolean;
}

/** Tags to follow and unfollow with a tap. */
export const TagSelect = observer(function TagSelect({
  tags,
  disableSort,
  containerStyle,
  ...pillProps
}: TagSelectProps) {
  // False sorts before true, and equals keep their order: with only b selected, a, b, c becomes b,
  // a, c. The sort makes a new array and leaves `tags` alone.
  const shown = disableSort ? tags : sortBy(tags, [({ selected }) => !selected]);
  // The value serves as the key, so it must be unique within the list.
  return (
    <View style={[styles.container, containerStyle]}>
      {shown.map((tag) => (
        <Pill key={tag.value} {...pillProps} tag={tag} />
      ))}
    </View>
  );
});

const Pill = observer(function Pill({
  tag,
  onTagAdded,
  onTagDeleted,
  tagStyle,
  tagSelectedStyle,
  textStyle,
  textSelectedStyle,
}: Omit<TagSelectProps, 'tags'> & { tag: Hashtag }) {
  // Read during the render, which is what makes the observer follow them. The tap goes by this
  // `selected` too.
  const { selected, value } = tag;
  // Marks the tag that the shared store holds as its `hashtag`, whether it is selected or not.
  const isCurrent = useLegacyStores().hashtag.hashtag === value;
  // Two requests on their way together may arrive the other way round.
  const toggle = useSingleTap(() => (selected ? onTagDeleted(tag) : onTagAdded(tag)));
  return (
    <PressableScale
      accessibilityRole="checkbox"
      aria-checked={selected}
      innerStyle={[
        styles.pill,
        tagStyle,
        selected && tagSelectedStyle,
        isCurrent && styles.current,
      ]}
      onPress={toggle}
    >
      <MText style={[styles.text, textStyle, selected && [styles.selectedText, textSelectedStyle]]}>
        #{value}
      </MText>
    </PressableScale>
  );
});
