import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type PropsWithChildren, useEffect } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

const styles = StyleSheet.create({ fill: { flex: 1 } });

const openLayers = observable.box(0);
const count = (change: 1 | -1) => runInAction(() => openLayers.set(openLayers.get() + change));

/** Holds a sheet above everything. Screen readers skip what is behind it. */
export function ModalLayer({ children }: PropsWithChildren) {
  useEffect(() => {
    count(1);
    return () => count(-1);
  }, []);
  return (
    <View accessibilityViewIsModal pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}

/** What is behind these layers. TalkBack has to be told: only VoiceOver knows of modal views. */
export const BelowModalLayers = observer(function BelowModalLayers({
  children,
}: PropsWithChildren) {
  const isCovered = Platform.OS === 'android' && openLayers.get() > 0;
  return (
    // A view that comes and goes with its props would take the focus from a field.
    <View aria-hidden={isCovered} collapsable={false} style={styles.fill}>
      {children}
    </View>
  );
});
