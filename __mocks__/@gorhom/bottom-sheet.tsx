/*
 * Plays the moves of a bottom sheet on a timer, so that its callbacks still arrive in order.
 * BottomSheet makes one set of controls and shares it with its ref, its backdrop and, through
 * context, its children. BottomSheetModal mounts such a sheet on present and takes it away once
 * the closing has ended. Whoever waits for onChange, onClose or onDismiss must let the duration
 * pass first.
 */
import {
  type ComponentType,
  createContext,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { FlatList, Pressable, ScrollView, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** Without a native layout the package's sheets never open. These move as theirs do, but draw nothing. */
const DURATION = 250;

interface SheetProps {
  ref?: Ref<SheetControls>;
  index?: number;
  animatedIndex?: SharedValue<number>;
  handleComponent?: ComponentType;
  onAnimate?: (from: number, to: number, fromPosition: number, toPosition: number) => void;
  onChange?: (index: number) => void;
  onClose?: () => void;
  children?: ReactNode;
}

interface SheetControls {
  snapToIndex(index: number): void;
  expand(): void;
  collapse(): void;
  close(): void;
  forceClose(): void;
}

const SheetContext = createContext<SheetControls | undefined>(undefined);

export function useBottomSheet() {
  return useContext(SheetContext)!;
}

export default function BottomSheet({ index = 0, children, ref, ...props }: SheetProps) {
  // The controls are made once and would keep the first props. Through this ref a timer calls the
  // callbacks of the newest render.
  const latest = useRef(props);
  latest.current = props;
  const controls = useMemo(() => {
    // The position changes when a move ends, the target when it starts. Opening at 0 calls
    // onAnimate from -1 to 0; a close 100 ms later still counts from -1 and cancels the timer, so
    // onChange(0) never comes.
    let position = -1;
    let target = -1;
    let timer: ReturnType<typeof setTimeout>;
    const snapToIndex = (next: number) => {
      // A sheet that is still on its way can be sent back.
      if (next === target) return;
      target = next;
      clearTimeout(timer);
      latest.current.onAnimate?.(position, next, 0, 0);
      latest.current.animatedIndex?.set(next);
      timer = setTimeout(() => {
        position = next;
        latest.current.onChange?.(next);
        if (next === -1) latest.current.onClose?.();
      }, DURATION);
    };
    const close = () => snapToIndex(-1);
    const expand = () => snapToIndex(0);
    return { snapToIndex, expand, collapse: expand, close, forceClose: close };
  }, []);
  useImperativeHandle(ref, () => controls);
  // With index -1 the sheet is already at its target, and no callback runs.
  useEffect(() => controls.snapToIndex(index), [controls, index]);

  const Handle = props.handleComponent;
  return (
    <SheetContext value={controls}>
      <Pressable onPress={controls.close} testID="backdrop" />
      {Handle && <Handle />}
      {children}
    </SheetContext>
  );
}

export function BottomSheetModal({
  ref,
  onDismiss,
  ...props
}: SheetProps & { onDismiss?: () => void }) {
  const sheet = useRef<SheetControls>(null);
  const [isMounted, setMounted] = useState(false);
  // Only starts the move: the sheet stays mounted until its onClose calls dismiss. Before present
  // it does nothing.
  const close = () => sheet.current?.close();
  useImperativeHandle(ref as Ref<object>, () => ({
    present: () => setMounted(true),
    dismiss: close,
    close,
  }));
  const dismiss = () => {
    setMounted(false);
    onDismiss?.();
  };
  return isMounted ? <BottomSheet {...props} ref={sheet} onClose={dismiss} /> : null;
}

export const BottomSheetModalProvider = ({ children }: { children: ReactNode }) => children;
export const BottomSheetView = View;
export const BottomSheetScrollView = ScrollView;
export const BottomSheetFlatList = FlatList;
export const BottomSheetHandle = () => null;
export const BottomSheetBackdrop = () => null;
