import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { useGroupContext } from '@/posts/contexts/GroupContext';

import { CaptureFabIcon } from './CaptureFabIcon';
import { chooseAndCompose, openComposer } from './openComposer';

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 24, bottom: 28, zIndex: 1 },
});

/** The round button that opens the composer, in a group for a post to it. Held, it asks nothing first. */
export const CaptureFab = observer(function CaptureFab() {
  const group = useGroupContext()?.group;
  const openPlain = useSingleTap(() => openComposer(group));
  const open = useSingleTap(() => chooseAndCompose());
  if (serviceLocator.permissions.shouldHideCreatePost()) return null;
  return (
    <View style={styles.place}>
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
