/*
 * Lists the years between two bounds in a grid of four columns, scrolled to the chosen one, and
 * reports the year that is pressed. The choice itself is held by the caller.
 */
import { FlatList, Pressable, StyleSheet } from 'react-native';

import { MText } from '../typography/MText';
import { useModernTheme } from './useModernTheme';

const COLUMNS = 4;
/**
 * Used for the style and for `getItemLayout` alike: if they differed, the list would open at the
 * wrong place.
 */
const ROW_HEIGHT = 48;

const styles = StyleSheet.create({
  year: { flex: 1, height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16 },
});

interface CalendarYearsProps {
  first: number;
  last: number;
  chosen: number;
  onChoose: (year: number) => void;
}

/** The years of a calendar, the latest first. */
export function CalendarYears({ first, last, chosen, onChoose }: CalendarYearsProps) {
  const colors = useModernTheme();
  // Both ends count: 2020 to 2024 gives five years, 2024 first.
  const years = Array.from({ length: last - first + 1 }, (_, index) => last - index);
  // The list counts in rows here, not years. With `last` 2024 and `chosen` 1990, the year is in
  // row floor(34 / 4) = 8, and the list opens at row 6 to show two rows above it.
  return (
    <FlatList
      data={years}
      getItemLayout={(_, index) => ({
        length: ROW_HEIGHT,
        offset: ROW_HEIGHT * index,
        index,
      })}
      initialScrollIndex={Math.max(0, Math.floor((last - chosen) / COLUMNS) - 2)}
      keyExtractor={String}
      numColumns={COLUMNS}
      renderItem={({ item: year }) => (
        <Pressable
          accessibilityRole="button"
          accessibilityState={{ selected: year === chosen }}
          aria-pressed={year === chosen}
          onPress={() => onChoose(year)}
          style={styles.year}
        >
          <MText style={[styles.text, { color: year === chosen ? colors.accent : colors.text }]}>
            {year}
          </MText>
        </Pressable>
      )}
    />
  );
}
