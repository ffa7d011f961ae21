/*
 * Collects the tags of a post from three sources: typed text, suggestions from the server and a
 * history of recent tags. All of them go through addTag of the compose store, and the tags listed
 * at the bottom are read from there; a tap on one removes it. The history shows only while the
 * field counts as focused, which outlasts the real focus a little so that a tap on it can land.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Icon } from '@/kit/icons/Icon';
import { MenuItem } from '@/kit/menus/MenuItem';
import { useSheetKeyboard } from '@/kit/sheets/useSheetKeyboard';
import { B1, B2 } from '@/kit/typography/texts';
import type { Hashtag } from '@/models/services/HashtagService';
import { useApiFetch } from '@/network/rest/useApiFetch';

import { useComposeContext } from '../store/ComposeContext';
import { PosterScreen } from './PosterScreen';
import { tagsHistory } from './tagsHistory';

/** A browser takes the focus from the field before it reports the tap that did so. In milliseconds. */
const LONGEST_TAP = 300;

const styles = themedStyleSheet({
  suggestions: ['alignCenter', 'paddingHorizontal4x', { gap: 16, minHeight: 44 }],
  focused: ['bgSecondaryBackground'],
});

/** What the post is about. */
export const TagSelector = observer(function TagSelector() {
  const { i18n } = serviceLocator;
  const store = useComposeContext();
  const [text, setText] = useState('');
  const [isFocused, setFocused] = useState(false);
  const keyboard = useSheetKeyboard();
  // Holds the pending timer between renders; the effect clears it on unmount, so that it cannot
  // fire for a screen that is gone.
  const blurring = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(blurring.current), []);

  // Text that is empty or that addTag turns down stays in the field and out of the history. Only
  // typed tags are recorded here; those tapped in the lists are not.
  const add = () => {
    if (!text || !store?.addTag(text)) return;
    tagsHistory.add(text);
    setText('');
  };

  return (
    <PosterScreen title="Tags">
      <B1 color="secondary" horizontal="L" vertical="M">
        {i18n.t('capture.tagsDescription')}
      </B1>
      <Suggestions onChoose={(tag) => store?.addTag(tag)} />
      <InputContainer
        autoCapitalize="none"
        autoCorrect={false}
        containerStyle={isFocused && styles.focused}
        onBlur={() => {
          keyboard.onBlur();
          // Hiding the recent tags at once would unmount the row under the finger before its press
          // arrives.
          blurring.current = setTimeout(() => setFocused(false), LONGEST_TAP);
        }}
        onChangeText={(value) => setText(value.replace(' ', ''))}
        onFocus={(event) => {
          keyboard.onFocus(event);
          // If focus returns after 100 ms, the timer of the last blur would still hide the recent
          // tags 200 ms later.
          clearTimeout(blurring.current);
          setFocused(true);
        }}
        onSubmitEditing={add}
        placeholder="Tag"
        placeholderText="Enter tag"
        selectTextOnFocus
        submitBehavior="submit"
        value={text}
      />
      {isFocused && (
        <RecentTags
          onChoose={(tag) => {
            store?.addTag(tag);
            // Dismissing the keyboard blurs the field and so starts the timer; the next line hides
            // the list without waiting for it.
            Keyboard.dismiss();
            setFocused(false);
          }}
        />
      )}
      {store?.tags.map((tag) => (
        <MenuItem
          key={tag}
          icon="close"
          noBorderTop
          onPress={() => store.removeTag(tag)}
          title={`#${tag}`}
        />
      ))}
    </PosterScreen>
  );
});

interface TagChoiceProps {
  onChoose: (tag: string) => void;
}

/**
 * Until the answer is there, or if it has no tags, only the icon shows. The row has a minimum
 * height, so the field below does not jump when the tags come in.
 */
const Suggestions = observer(function Suggestions({ onChoose }: TagChoiceProps) {
  const { result } = useApiFetch<{ tags?: Hashtag[] }>('api/v2/hashtags/suggested', {
    params: { limit: 24 },
  });
  return (
    <ScrollView
      contentContainerStyle={styles.suggestions}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
    >
      <Icon color="Alert" name="ignite" size="small" />
      {result?.tags?.map(({ value }) => (
        <B1 key={value} color="link" onPress={() => onChoose(value)}>
          {`#${value}`}
        </B1>
      ))}
    </ScrollView>
  );
});

/**
 * An empty history draws nothing at all, not even the heading. Clearing it does not touch the tags
 * already on the post.
 */
const RecentTags = observer(function RecentTags({ onChoose }: TagChoiceProps) {
  const tags = tagsHistory.get();
  if (tags.length === 0) return null;
  return (
    <>
      <Row align="centerBetween" horizontal="L" vertical="M">
        <B2 color="secondary">Recent tags</B2>
        <B2 color="link" onPress={tagsHistory.clear}>
          Clear history
        </B2>
      </Row>
      {tags.map((tag) => (
        <MenuItem key={tag} borderless noIcon onPress={() => onChoose(tag)} title={`#${tag}`} />
      ))}
    </>
  );
});
