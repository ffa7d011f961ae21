import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { ClearEdgesContext } from '@/kit/screens/ClearEdgesContext';
import { useGroupContext } from '@/posts/contexts/GroupContext';

import { CaptureFabIcon } from './CaptureFabIcon';
import { chooseAndCompose, openComposer } from './openComposer';

const DISTANCE = 28;
/** From what the phone has at the foot of the screen. */
const GAP = 8;

const styles = StyleSheet.create({ place: { position: 'absolute', right: 24, zIndex: 1 } });

/** The round button that opens the composer, in a group for a post to it. Held, it asks nothing first. */
export const CaptureFab = observer(function CaptureFab() {
  const group = useGroupContext()?.group;
  const { bottom: inset } = useSafeAreaInsets();
  const isAtFoot = !useContext(ClearEdgesContext).includes('bottom');
  const bottom = isAtFoot ? Math.max(DISTANCE, inset + GAP) : DISTANCE;
  const openPlain = useSingleTap(() => openComposer(group));
  const open = useSingleTap(() => chooseAndCompose());
  if (serviceLocator.permissions.shouldHideCreatePost()) return null;
  return (
    <View style={[styles.place, { bottom }]}>
      <CaptureFabIcon
        accessibilityLabel="Compose"
        onLongPress={openPlain}
        onPress={IS_TENANT || group ? openPlain : open}
        testID="ComposeButton"
      />
    </View>
  );
});

export default CaptureFab;
