import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import {
  createContext,
  type Dispatch,
  type PropsWithChildren,
  type SetStateAction,
  useContext,
  useEffect,
  useState,
} from 'react';
import { Platform, StyleSheet, View } from 'react-native';

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** Changes the number of open layers. */
const CountContext = createContext<Dispatch<SetStateAction<number>>>(() => {});

/** Holds a sheet above everything in its `ModalProvider`. Screen readers skip what is behind it. */
export function ModalLayer({ children }: PropsWithChildren) {
  const setCount = useContext(CountContext);
  useEffect(() => {
    setCount((count) => count + 1);
    return () => setCount((count) => count - 1);
  }, [setCount]);
  return (
    <View accessibilityViewIsModal pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}

/** Draws the sheets of what is in it, above all of that. */
export function ModalProvider({ children }: PropsWithChildren) {
  const [count, setCount] = useState(0);
  return (
    <CountContext value={setCount}>
      <BottomSheetModalProvider>
        <View
          // TalkBack has to be told: only VoiceOver knows of modal views.
          aria-hidden={Platform.OS === 'android' && count > 0}
          // A view that comes and goes with its props would take the focus from a field.
          collapsable={false}
          style={styles.fill}
        >
          {children}
        </View>
      </BottomSheetModalProvider>
    </CountContext>
  );
}
