import { useMemo } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UNIT } from '@/foundation/styles/tokens';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MarkDown, type MarkDownProps } from '@/kit/text/MarkDown';

import { useMessageWidth } from './bubbles';
import { readMarkdown } from './readMarkdown';

const styles = themedStyleSheet({
  // The last paragraph keeps its distance, too.
  text: [{ marginBottom: -UNIT.M }],
  fence: [{ padding: 0, backgroundColor: 'transparent' }],
});

export interface MarkdownTextProps extends Pick<MarkDownProps, 'onLinkLongPress'> {
  children: string;
  /** Has the colours of the dark theme in both themes. */
  dark?: boolean;
}

/** What somebody wrote in a conversation. */
export function MarkdownText({ children, dark = false, onLinkLongPress }: MarkdownTextProps) {
  const width = useMessageWidth() - 2 * UNIT.M;
  const tokens = useMemo(() => readMarkdown(children), [children]);
  const hasTable = tokens.some(({ type }) => type === 'table');
  const { styles: theme } = serviceLocator;
  const color = theme.getColor('PrimaryText', 1);
  return (
    <View style={[styles.text, hasTable && { width }]}>
      <MarkDown
        codeStyle={dark && { backgroundColor: theme.getColor('SecondaryBackground', 1) }}
        fenceStyle={styles.fence}
        // On the member's own messages a link of the usual colour could not be seen.
        linkStyle={dark && { color }}
        onLinkLongPress={onLinkLongPress}
        textStyle={dark && { color }}
      >
        {tokens}
      </MarkDown>
    </View>
  );
}
