import { useMemo } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { getMaxFeedWidth } from '@/foundation/styles/getMaxFeedWidth';
import { UNIT } from '@/foundation/styles/tokens';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MarkDown } from '@/kit/text/MarkDown';

import { readMarkdown } from './readMarkdown';

/** Of the width of the list: nearly all that a message can take. */
const TABLE_WIDTH = 0.6;

const styles = themedStyleSheet({
  // The last paragraph keeps its distance, too.
  text: [{ marginBottom: -UNIT.M }],
});

export interface MarkdownTextProps {
  children: string;
  /** Has the colours of the dark theme in both themes. */
  dark?: boolean;
}

/** What somebody wrote in a conversation. */
export function MarkdownText({ children, dark = false }: MarkdownTextProps) {
  const { width } = useWindowDimensions();
  const tokens = useMemo(() => readMarkdown(children), [children]);
  const hasTable = tokens.some(({ type }) => type === 'table');
  const { styles: theme } = serviceLocator;
  const color = theme.getColor('PrimaryText', 1);
  return (
    <View
      style={[styles.text, hasTable && { width: Math.min(width, getMaxFeedWidth()) * TABLE_WIDTH }]}
    >
      <MarkDown
        codeStyle={dark && { backgroundColor: theme.getColor('SecondaryBackground', 1) }}
        // On the member's own messages a link of the usual colour could not be seen.
        linkStyle={dark && { color }}
        textStyle={dark && { color }}
      >
        {tokens}
      </MarkDown>
    </View>
  );
}
