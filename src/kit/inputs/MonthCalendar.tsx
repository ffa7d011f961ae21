/*
 * Draws the weeks of one month, or in their place a list of years, below a header with two arrows.
 * The month on view and the open list of years are local state; the chosen days belong to the
 * caller, who hears of a press through `onDayPress` and passes new `from` and `to` back. Dates are
 * handled in UTC throughout, and days are compared as text.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FONT_FAMILY } from '@/foundation/styles/tokens';

import { IconButton } from '../icons/IconButton';
import { MText } from '../typography/MText';
import { CalendarYears } from './CalendarYears';
import { useModernTheme } from './useModernTheme';
import { getUtcDay, getWeeks } from './utcDays';

/**
 * The fixed height keeps what lies below in place when a month has more weeks or the years are
 * open. A circle of 40 needs the radius of 20 that a chosen day gets.
 */
const styles = StyleSheet.create({
  calendar: { height: 400, paddingHorizontal: 12 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  titleText: { fontSize: 18, fontFamily: FONT_FAMILY.bold },
  arrow: { width: 44, height: 44 },
  week: { flexDirection: 'row' },
  weekdays: { borderBottomWidth: 1 },
  weekday: { flex: 1, paddingVertical: 6, textAlign: 'center', fontSize: 12 },
  day: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  dayText: { fontSize: 16 },
});

export interface MonthCalendarProps {
  /** The chosen day, or the first and the last of a chosen time, as "YYYY-MM-DD". */
  from?: string;
  /**
   * Left out, it equals `from`, so a single day is treated as a range of one.
   */
  to?: string;
  /** The first and the last day that can be chosen. */
  minimumDay: string;
  /**
   * Both limits can be chosen themselves. They have to be in the same "YYYY-MM-DD" form, as they
   * are compared letter by letter.
   */
  maximumDay: string;
  onDayPress: (day: string) => void;
  /** Where the days are those of the device. Without it today is that of UTC. */
  today?: string;
}

/** One month to choose a day from. Its title leads to another year. */
export function MonthCalendar({
  from,
  to = from,
  minimumDay,
  maximumDay,
  onDayPress,
  today: givenToday,
}: MonthCalendarProps) {
  const colors = useModernTheme();
  const { i18n } = serviceLocator;
  // Set once on mounting: a calendar left open past midnight keeps marking the day on which it was
  // opened.
  const [today] = useState(() => dayjs.utc(givenToday));
  // Opens at the end of the chosen range, or at today. Later changes of `to` do not turn the page.
  // The first of the month is a safe base for adding months: from 31 January one step would be cut
  // to the end of February, and the next would start from there.
  const [month, setMonth] = useState(() => dayjs.utc(to ?? today).startOf('month'));
  const [isChoosingYear, setChoosingYear] = useState(false);

  // Keeps the month and changes the year alone: from March 2024, choosing 2021 leads to March
  // 2021. Closing the list brings the weeks back.
  const chooseYear = (year: number) => {
    setMonth(month.year(year));
    setChoosingYear(false);
  };
  // The label names the month that the arrow leads to. The limits do not stop the arrows; beyond
  // them the days are merely disabled.
  const renderArrow = (months: 1 | -1) => {
    const other = month.add(months, 'month');
    return (
      <IconButton
        accessibilityLabel={other.format('MMMM YYYY')}
        color="Link"
        name={months === 1 ? 'chevron-right' : 'chevron-left'}
        onPress={() => setMonth(other)}
        size="large"
        style={styles.arrow}
      />
    );
  };
  const renderDay = (date: dayjs.Dayjs) => {
    const day = getUtcDay(date)!;
    // Days of the neighbouring months that fill up a week are greyed, yet can be pressed as long
    // as they are within the limits.
    const isOtherMonth = !date.isSame(month, 'month');
    // Text order equals date order here, because the year comes first and each part has a fixed
    // width: "2024-02-09" sorts before "2024-02-10".
    const isDisabled = day < minimumDay || day > maximumDay;
    // Both ends count: from the 10th to the 12th, three days are marked. If `from` is later than
    // `to`, none is.
    const isSelected = !!from && !!to && day >= from && day <= to;
    // Affects the text colour only. The last matching style wins: today's accent covers the grey
    // of a disabled day, and the colour for a chosen day covers both.
    const isToday = date.isSame(today, 'day');
    return (
      <Pressable
        key={day}
        accessibilityLabel={i18n.date(date, 'date', 'UTC')}
        accessibilityRole="button"
        accessibilityState={{ selected: isSelected }}
        aria-pressed={isSelected}
        disabled={isDisabled}
        onPress={() => onDayPress(day)}
        style={styles.day}
        testID={`day-${day}`}
      >
        <View
          style={[
            styles.circle,
            isSelected && { backgroundColor: colors.accent, borderRadius: 20 },
          ]}
        >
          <MText
            style={[
              styles.dayText,
              { color: isDisabled || isOtherMonth ? colors.disabledText : colors.text },
              isToday && { color: colors.accent },
              isSelected && { color: colors.selectedText },
            ]}
          >
            {date.date()}
          </MText>
        </View>
      </Pressable>
    );
  };

  // The names of the weekdays are read from the first of these weeks, so the header follows
  // whichever day the weeks start with.
  const weeks = getWeeks(month);
  return (
    <View style={[styles.calendar, { backgroundColor: colors.background }]}>
      <View style={styles.header}>
        {renderArrow(-1)}
        <Pressable
          accessibilityRole="button"
          aria-expanded={isChoosingYear}
          onPress={() => setChoosingYear(!isChoosingYear)}
          style={styles.title}
        >
          <MText style={[styles.titleText, { color: colors.text }]}>
            {month.format('MMMM YYYY')}
          </MText>
        </Pressable>
        {renderArrow(1)}
      </View>
      {isChoosingYear ? (
        <CalendarYears
          chosen={month.year()}
          first={dayjs.utc(minimumDay).year()}
          last={dayjs.utc(maximumDay).year()}
          onChoose={chooseYear}
        />
      ) : (
        <>
          <View style={[styles.week, styles.weekdays, { borderColor: colors.border }]}>
            {weeks[0]?.map((date) => (
              <MText key={date.day()} style={[styles.weekday, { color: colors.secondaryText }]}>
                {date.format('ddd')}
              </MText>
            ))}
          </View>
          {weeks.map((days) => (
            <View key={getUtcDay(days[0])} style={styles.week}>
              {days.map(renderDay)}
            </View>
          ))}
        </>
      )}
    </View>
  );
}
