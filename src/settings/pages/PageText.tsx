/*
 * Scrolls Markdown with the padding inside the scrolled area. The caller's props come last, so a
 * linkStyle of theirs replaces the one set here.
 */
import { ScrollView } from 'react-native';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MarkDown, type MarkDownProps } from '@/kit/text/MarkDown';

const styles = themedStyleSheet({
  content: ['padding4x'],
  link: ['colorLink', 'fontBold'],
});

/** The text of a whole page. */
export const PageText = (props: MarkDownProps) => (
  <ScrollView contentContainerStyle={styles.content}>
    <MarkDown linkStyle={styles.link} {...props} />
  </ScrollView>
);
