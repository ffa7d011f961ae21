/*
 * Shows a filter button and the sheet it opens. The sheet is driven through a ref, not through
 * state, so opening it does not render this component again. The options stand above a close
 * button and can close the sheet themselves when `children` is a function, which receives `close`.
 */
import { type ReactNode, useRef } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Icon } from '../icons/Icon';
import { VectorIcon } from '../icons/VectorIcon';
import { MText } from '../typography/MText';
import { B3 } from '../typography/texts';
import { BottomSheetButton } from './BottomSheetButton';
import { BottomSheetModal, type BottomSheetModalControls } from './BottomSheetModal';

const styles = StyleSheet.create({
  toggle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  label: { paddingLeft: 4, fontSize: 15 },
});

/**
 * The label is also what a screen reader says for the button, and for the sheet when there is no
 * `title`.
 */
export interface BaseFeedFilterProps {
  /** By default "Filter". */
  label?: string;
  /**
   * Hides only the visible text; the button keeps its accessibility label. With `small` it has no
   * effect.
   */
  hideLabel?: boolean;
  /** For a header with small texts. */
  small?: boolean;
  /** Of the sheet. */
  title?: string;
  /**
   * Goes to the button, after its own styles, so it can override them.
   */
  containerStyles?: StyleProp<ViewStyle>;
  /**
   * Has no effect with `small`, whose label is a `B3` in the secondary colour.
   */
  textStyle?: StyleProp<TextStyle>;
  /** The filter's options, which may close the sheet. */
  children?: ReactNode | ((close: () => void) => ReactNode);
}

/** Opens a sheet with the options of a feed's filter. */
export function BaseFeedFilter({
  label = serviceLocator.i18n.t('filter'),
  hideLabel,
  small,
  title,
  containerStyles,
  textStyle,
  children,
}: BaseFeedFilterProps) {
  // Renamed because `styles` is already the style sheet of this module.
  const { i18n, styles: theme } = serviceLocator;
  const sheet = useRef<BottomSheetModalControls>(null);
  const open = () => sheet.current?.present();
  // Does nothing while the sheet is not mounted, as the ref is then null; the same goes for
  // `open`.
  const close = () => sheet.current?.dismiss();
  return (
    <>
      <Pressable
        accessibilityLabel={label}
        accessibilityRole="button"
        hitSlop={13}
        onPress={open}
        style={[styles.toggle, containerStyles]}
        testID="FilterToggle"
      >
        {small ? (
          <>
            <Icon name="filter" right="XS" size="small" />
            <B3 color="secondary">{label}</B3>
          </>
        ) : (
          <>
            <VectorIcon
              color={theme.getColor('Icon')}
              name="filter-variant"
              size={18}
              type="material-community"
            />
            {!hideLabel && <MText style={[styles.label, textStyle]}>{label}</MText>}
          </>
        )}
      </Pressable>
      <BottomSheetModal ref={sheet} accessibilityLabel={title ?? label} title={title}>
        {typeof children === 'function' ? children(close) : children}
        <BottomSheetButton onPress={close} text={i18n.t('close')} />
      </BottomSheetModal>
    </>
  );
}
