/*
 * Lists the links to a member's profiles as chips that can be removed, and adds new ones through a
 * floating input. The list belongs to the parent: each change hands it a new array, and the chips
 * follow once that comes back as links. Only the text being typed is held here.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import { IconButton } from '@/kit/icons/IconButton';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FloatingInput, type FloatingInputControls } from '@/kit/sheets/FloatingInput';
import { B1, B2 } from '@/kit/typography/texts';
import type { SocialProfile } from '@/models/entities/records';
import { buildKeyVal } from '../social-links/buildKeyVal';
import { dropDoubledScheme } from '../social-links/getProfileLinks';

/**
 * The input opens with this in it, so an address pasted whole puts a second scheme behind the
 * first. That is why typed text goes through dropDoubledScheme.
 */
const START = 'https://';

const styles = themedStyleSheet({
  chips: [{ flexWrap: 'wrap', gap: 8 }],
  chip: [
    'rowJustifyStart',
    'alignCenter',
    'bgTertiaryBackground',
    { maxWidth: '100%', borderRadius: 18, paddingLeft: 12, paddingRight: 6, minHeight: 36 },
  ],
  text: [{ flexShrink: 1 }],
});

interface SocialLinksFieldProps {
  links: readonly SocialProfile[];
  onChange: (links: SocialProfile[]) => void;
}

/** The member's profiles on other networks. */
export function SocialLinksField({ links, onChange }: SocialLinksFieldProps) {
  const input = useRef<FloatingInputControls>(null);
  const [link, setLink] = useState(START);
  // Serves the keyboard's submit key and the Add button alike. The new link goes to the end,
  // trimmed, and in a new array, as links is read-only and must not be pushed to.
  const add = () => {
    input.current?.hide();
    onChange([...links, buildKeyVal(link.trim())]);
  };
  return (
    <>
      <B1 color="secondary" horizontal="L" vertical="M">
        Social Links
      </B1>
      <Row containerStyle={styles.chips} horizontal="L">
        {links.map(({ value }, index) => (
          <View key={index} style={styles.chip}>
            <B2 containerStyle={styles.text} numberOfLines={1} right="XS">
              {value}
            </B2>
            <IconButton
              accessibilityLabel={`Remove ${value}`}
              name="close"
              onPress={() => onChange(links.filter((_, other) => other !== index))}
              size={22}
            />
          </View>
        ))}
      </Row>
      <Button
        align="center"
        mode="outline"
        onPress={() => {
          // Adding a link does not reset the text, so without this the last one would still be in
          // the field.
          setLink(START);
          input.current?.show();
        }}
        size="tiny"
        top="L"
      >
        Add Link
      </Button>
      <FloatingInput
        ref={input}
        autoCapitalize="none"
        autoCorrect={false}
        hideKeyboard
        keyboardType="url"
        onChangeText={(text) => setLink(dropDoubledScheme(text))}
        onSubmitEditing={add}
        title="Add Social Link"
        value={link}
      >
        <Button left="S" mode="flat" onPress={add} size="small" type="action">
          Add
        </Button>
      </FloatingInput>
    </>
  );
}
