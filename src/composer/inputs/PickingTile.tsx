import { View } from 'react-native';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import { Delayed } from '@/kit/status/Delayed';
import { RemoveButton } from '@/media/attachments/RemoveButton';

/** The gallery needs it to open and close, in milliseconds. */
const USUAL_WAIT = 1000;

const styles = themedStyleSheet({
  tile: [
    'bgTertiaryBackground',
    { height: 120, justifyContent: 'center', borderRadius: 10, marginTop: 8 },
  ],
  remove: [{ position: 'absolute', top: 12, right: 12 }],
});

/** Stands where the chosen media will be, for as long as the phone fetches them from the cloud. */
export function PickingTile({ onRemove }: { onRemove: () => void }) {
  return (
    <Delayed delay={USUAL_WAIT}>
      <View style={styles.tile}>
        <ActivityIndicator size="large" />
        <RemoveButton iconSize={26} onPress={onRemove} size={35} style={styles.remove} />
      </View>
    </Delayed>
  );
}
