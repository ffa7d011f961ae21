import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { FlatList, StyleSheet, View, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { useSingleTap } from '../buttons/useSingleTap';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { withAlpha } from '../layout/withAlpha';
import { MText } from '../typography/MText';
import { BottomSheetButton } from './BottomSheetButton';
import { BottomSheetMenuItem, type MenuGlyph } from './BottomSheetMenuItem';
import { BottomSheetModal } from './BottomSheetModal';

/** A longer list fades out at both ends, with room there for its first and last row. */
const LONGEST_PLAIN_LIST = 5;
const FADE_LENGTH = 100;
/** The sheet has risen by then, in milliseconds. */
const SCROLL_DELAY = 500;

/** In a browser the keyboard brings a row into view at the edge of the list, where it has faded. */
const clearOfFades = { scrollPaddingBlock: FADE_LENGTH } as ViewStyle;

const styles = StyleSheet.create({
  list: { maxHeight: 300 },
  row: { justifyContent: 'center', paddingHorizontal: 20 },
  spacer: { height: FADE_LENGTH },
  fade: { position: 'absolute', left: 0, right: 0, height: FADE_LENGTH },
});

const themed = themedStyleSheet({
  title: ['colorPrimaryText', 'textCenter', { fontSize: 22, marginLeft: 20, marginBottom: 8 }],
  selected: ['colorLink'],
  other: ['colorPrimaryText'],
});

/** What an item may bring along: a glyph, and an action of its own in place of being chosen. */
interface SelectorExtras {
  iconName?: Extract<MenuGlyph, { iconType?: undefined }>['iconName'];
  onPress?: () => void;
}

export interface SelectorControls {
  /** Takes the key of the current choice. */
  show(selectedKey?: string): void;
  close(): void;
}

export interface SelectorV2Props<Item> {
  title?: string;
  /** What a screen reader calls a selector without a title. */
  accessibilityLabel?: string;
  data: readonly Item[];
  keyExtractor: (item: Item) => string;
  /** The text of an item's row. */
  valueExtractor: (item: Item) => string;
  onItemSelect: (item: Item) => void;
  /** Makes what opens the selector. Without it the reference does. */
  children?: (show: SelectorControls['show']) => ReactNode;
  ref?: Ref<SelectorControls>;
}

/** A sheet to choose one item from a list. */
export function SelectorV2<Item>({
  title,
  accessibilityLabel,
  data,
  keyExtractor,
  valueExtractor,
  onItemSelect,
  children,
  ref,
}: SelectorV2Props<Item>) {
  const [isShown, setShown] = useState(false);
  const [selectedKey, setSelectedKey] = useState('');
  const list = useRef<FlatList<Item | null>>(null);

  const show = (key = '') => {
    setSelectedKey(key);
    setShown(true);
  };
  const close = () => setShown(false);
  useImperativeHandle(ref, () => ({ show, close }));

  // The rows can still be pressed while the sheet falls.
  const choose = useSingleTap((item: Item) => {
    onItemSelect(item);
    close();
  });

  const isLong = data.length > LONGEST_PLAIN_LIST;
  const rows = isLong ? [null, ...data, null] : data;
  const selectedPosition = data.findIndex((item) => keyExtractor(item) === selectedKey);
  const selected = data[selectedPosition];
  const selectedText = selected && valueExtractor(selected);

  useEffect(() => {
    if (!isShown || selectedPosition === -1) return;
    const timer = setTimeout(
      // In a long list this is the row before the selected one, which the fade covers.
      () => list.current?.scrollToIndex({ index: selectedPosition }),
      SCROLL_DELAY,
    );
    return () => clearTimeout(timer);
  }, [isShown, selectedPosition]);

  const renderRow = (item: Item | null) => {
    if (item === null) return <View style={styles.spacer} />;
    const { iconName, onPress } = item as SelectorExtras;
    const isSelected = keyExtractor(item) === selectedKey;
    return (
      <BottomSheetMenuItem
        accessibilityRole="radio"
        aria-checked={isSelected}
        iconName={iconName}
        onPress={onPress ?? (() => choose(item))}
        style={styles.row}
        textStyle={isSelected ? themed.selected : themed.other}
        title={valueExtractor(item)}
      />
    );
  };

  return (
    <>
      {children?.(show)}
      {isShown && (
        <BottomSheetModal
          accessibilityLabel={accessibilityLabel ?? title ?? selectedText}
          autoShow
          hasList
          onDismiss={close}
        >
          {!!title && (
            <MText accessibilityRole="header" style={themed.title}>
              {title}
            </MText>
          )}
          <View>
            <FlatList
              ref={list}
              data={rows}
              extraData={selectedKey}
              // Far enough to scroll to the selected row.
              initialNumToRender={Math.max(10, selectedPosition + 8)}
              keyExtractor={(item, index) =>
                item === null ? `spacer${index}` : keyExtractor(item)
              }
              onScrollToIndexFailed={() => list.current?.scrollToEnd()}
              renderItem={({ item }) => renderRow(item)}
              style={[styles.list, isLong && clearOfFades]}
            />
            {isLong && <SelectorFades />}
          </View>
          <BottomSheetButton onPress={close} text={serviceLocator.i18n.t('cancel')} />
        </BottomSheetModal>
      )}
    </>
  );
}

function SelectorFades() {
  const color = serviceLocator.styles.getColor('PrimaryBackgroundHighlight');
  const colors = [withAlpha(color, 1), withAlpha(color, 0)] as const;
  return (
    <>
      <LinearGradient colors={colors} pointerEvents="none" style={[styles.fade, { top: 0 }]} />
      <LinearGradient
        colors={colors}
        end={{ x: 0.5, y: 0 }}
        pointerEvents="none"
        start={{ x: 0.5, y: 1 }}
        style={[styles.fade, { bottom: 0 }]}
      />
    </>
  );
}
