/*
 * Offers the twelve months of a year in a bottom sheet that its parent opens and closes through a
 * ref. The year on display is local state moved by the arrows, while a pressed month is only
 * reported through `onChange`, which leaves the closing to the parent. The months come from
 * `getMonth`, and the dates passed in must be built the same way for the comparisons to hold.
 */
import dayjs from 'dayjs';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FONT_FAMILY } from '@/foundation/styles/tokens';
import { IconButton } from '@/kit/icons/IconButton';
import { useModernTheme } from '@/kit/inputs/useModernTheme';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { BottomSheetModal, type BottomSheetModalControls } from '@/kit/sheets/BottomSheetModal';
import { MText } from '@/kit/typography/MText';
import { getMonth } from './months';

/**
 * A third of the width and a quarter of the height for each month give four rows of three.
 */
const styles = StyleSheet.create({
  picker: { height: 400, paddingHorizontal: 12 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  year: { fontSize: 18, fontFamily: FONT_FAMILY.bold },
  arrow: { width: 44, height: 44 },
  months: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  month: { width: '33.3%', height: '25%', alignItems: 'center', justifyContent: 'center' },
  pill: { paddingHorizontal: 20, paddingVertical: 10, borderRadius: 20 },
  text: { fontSize: 16 },
});

export interface MonthYearPickerControls {
  show(): void;
  dismiss(): void;
}

interface MonthYearPickerProps {
  /** The middle of a month, as every date here. */
  value: Date;
  minimumDate: Date;
  maximumDate: Date;
  onChange: (month: Date) => void;
  ref?: Ref<MonthYearPickerControls>;
}

/** A sheet with the months of a year. */
export function MonthYearPicker({ ref, ...choice }: MonthYearPickerProps) {
  const sheet = useRef<BottomSheetModalControls>(null);
  const dismiss = () => sheet.current?.dismiss();
  // Gives the parent these two calls instead of the sheet itself. While the sheet's ref is still
  // empty, both do nothing.
  useImperativeHandle(ref, () => ({ show: () => sheet.current?.present(), dismiss }));
  return (
    <BottomSheetModal ref={sheet} accessibilityLabel="Month" hasList>
      <MonthChoice {...choice} />
      <BottomSheetButton onPress={dismiss} text={serviceLocator.i18n.t('close')} />
    </BottomSheetModal>
  );
}

/** Made when the sheet opens, and so begins with the year of the chosen month. */
function MonthChoice({
  value,
  minimumDate,
  maximumDate,
  onChange,
}: Omit<MonthYearPickerProps, 'ref'>) {
  const colors = useModernTheme();
  // The UTC year fits the way the dates are built; local time is not consulted. The initial value
  // is taken once per mount, so a `value` that changes later does not move the year on display.
  const [year, setYear] = useState(() => value.getUTCFullYear());

  const renderArrow = (years: 1 | -1) => {
    const other = year + years;
    // Only years are compared here; single months beyond the limits are disabled in the grid. With
    // limits of September 2023 and March 2024, the year 2024 has an arrow back to 2023 and none
    // forward.
    const isWithin = other >= minimumDate.getUTCFullYear() && other <= maximumDate.getUTCFullYear();
    // The box stays when its arrow is gone, so that the year keeps its place in the middle.
    return (
      <View style={styles.arrow}>
        {isWithin && (
          <IconButton
            accessibilityLabel={String(other)}
            color="Link"
            name={years === 1 ? 'chevron-right' : 'chevron-left'}
            onPress={() => setYear(other)}
            size="large"
            style={styles.arrow}
          />
        )}
      </View>
    );
  };
  return (
    <View style={[styles.picker, { backgroundColor: colors.background }]}>
      <View style={styles.header}>
        {renderArrow(-1)}
        <MText style={[styles.year, { color: colors.text }]}>{year}</MText>
        {renderArrow(1)}
      </View>
      <View style={styles.months}>
        {Array.from({ length: 12 }, (_, index) => {
          const month = getMonth(year, index);
          // The months at both ends stay open to choice, because they are the very same instants
          // as the limits. With a minimum of September 2023, September is enabled and August is
          // not.
          const isDisabled = month < minimumDate || month > maximumDate;
          // Compared by time, since two Date objects for the same month are not equal under `===`.
          // A `value` at another day or hour would mark no month.
          const isSelected = month.getTime() === value.getTime();
          const name = dayjs.utc(month);
          return (
            <Pressable
              key={index}
              accessibilityLabel={name.format('MMMM YYYY')}
              accessibilityRole="button"
              accessibilityState={{ selected: isSelected }}
              aria-pressed={isSelected}
              disabled={isDisabled}
              onPress={() => onChange(month)}
              style={styles.month}
            >
              <View style={[styles.pill, isSelected && { backgroundColor: colors.accent }]}>
                <MText
                  style={[
                    styles.text,
                    { color: isDisabled ? colors.disabledText : colors.text },
                    isSelected && { color: colors.selectedText },
                  ]}
                >
                  {name.format('MMM')}
                </MText>
              </View>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}
