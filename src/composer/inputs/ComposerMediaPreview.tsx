/*
 * Lays out one to four attachments as a grid of columns, each filled top to bottom. The number of
 * attachments picks an entry of COLUMNS, whose numbers are positions in the store's attachment
 * list, and each position becomes a MediaPreviewItem.
 */
import { observer } from 'mobx-react-lite';
import { useWindowDimensions, View } from 'react-native';

import { UNIT } from '@/foundation/styles/tokens';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { getRatio } from '@/media/images/getPictureShape';
import type { MediaData } from '@/models/entities/records';

import type { ComposeStore } from '../store/createComposeStore';
import { MediaPreviewItem } from './MediaPreviewItem';

/** Which media stand above each other, by how many there are. */
const COLUMNS = [
  [],
  [[0]],
  [[0], [1]],
  [[0], [1, 2]],
  [
    [0, 1],
    [2, 3],
  ],
];
const COLUMN_RATIO = 0.75;

const styles = themedStyleSheet({
  grid: ['fullWidth', { flexDirection: 'row', gap: UNIT.XS, marginTop: UNIT.S }],
  column: ['flexContainer', { gap: UNIT.XS }],
});

/** What the post will show, as it will show it. */
export const ComposerMediaPreview = observer(function ComposerMediaPreview({
  store,
}: {
  store: ComposeStore;
}) {
  const window = useWindowDimensions();
  const { attachments, entity, isEdit } = store;
  // With no attachments the entry is empty, and with five or more there is none; either way
  // nothing is drawn.
  const columns = COLUMNS[attachments.length];
  if (!columns?.length) return null;

  const [first] = attachments.attachments;
  // An edited post can supply the shape from its own data when the first attachment has none.
  const known = isEdit ? (entity?.custom_data as MediaData | undefined) : undefined;
  const ownRatio = getRatio(first) ?? getRatio(known) ?? 0;
  // A lone picture is never narrower in shape than the window: at 400 by 800 the limit is 0.5, so
  // a ratio of 0.4 becomes 0.5.
  const aspectRatio =
    attachments.length > 1 ? COLUMN_RATIO : Math.max(ownRatio, window.width / window.height);
  return (
    <View style={styles.grid}>
      {columns.map((column) => (
        <View key={column[0]} style={[styles.column, { aspectRatio }]}>
          {column.map((index) => {
            const attachment = attachments.get(index)!;
            return <MediaPreviewItem key={index} attachment={attachment} store={store} />;
          })}
        </View>
      ))}
    </View>
  );
});
