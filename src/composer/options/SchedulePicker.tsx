/*
 * Asks for a date in two steps, a calendar and then a time picker, that swap places within a fixed
 * height. Both work on one selected moment: the calendar replaces it, the time picker changes its
 * hour and minute. The caller hears of it when the button below is pressed, which is there in both
 * steps.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInRight } from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { MonthCalendar } from '@/kit/inputs/MonthCalendar';
import { TimePicker } from '@/kit/inputs/TimePicker';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { Delayed } from '@/kit/status/Delayed';
import { H3 } from '@/kit/typography/texts';

/**
 * Written to the calendar in the device's time zone, so that its days match those of the member.
 */
const DAY = 'YYYY-MM-DD';

/** In years. */
const FARTHEST = 10;

const styles = StyleSheet.create({
  step: { height: 400 },
  header: { minHeight: 56, justifyContent: 'center' },
  back: { position: 'absolute', left: 0 },
});

interface SchedulePickerProps {
  /** From where the choice starts; now without it. */
  date?: number;
  onDateSelected: (date: Date) => void;
}

/** Asks for a day, and then for a time on it. What is drawn around it meanwhile does not undo the choice. */
export function SchedulePicker({ date, onDateSelected }: SchedulePickerProps) {
  const { i18n } = serviceLocator;
  // Both are taken on mount. A later date prop is ignored, and the bounds of the calendar stay put
  // even when midnight passes.
  const [today] = useState(() => dayjs());
  const [selected, setSelected] = useState(() => (date ? dayjs(date) : today));
  const [isChoosingTime, setChoosingTime] = useState(false);

  // The differing keys make React mount each step afresh, so the entering animation plays both
  // ways. Going back leaves the selected day and time untouched.
  const step = isChoosingTime ? (
    <Animated.View key="time" entering={FadeInRight} style={styles.step}>
      <View style={styles.header}>
        <H3 accessibilityRole="header" align="center">
          {selected.format('MMMM Do')}
        </H3>
        <View style={styles.back}>
          <Button align="start" mode="flat" onPress={() => setChoosingTime(false)} type="action">
            Back
          </Button>
        </View>
      </View>
      <Delayed delay={0}>
        <TimePicker
          hour={selected.hour()}
          minute={selected.minute()}
          onChange={({ hour, minute }) => setSelected(selected.hour(hour).minute(minute))}
        />
      </Delayed>
    </Animated.View>
  ) : (
    <Animated.View key="day" entering={FadeInRight} style={styles.step}>
      <MonthCalendar
        from={selected.format(DAY)}
        maximumDay={today.add(FARTHEST, 'year').format(DAY)}
        minimumDay={today.format(DAY)}
        onDayPress={(day) => {
          // Dayjs reads a plain YYYY-MM-DD as local midnight, where Date would take it as UTC. The
          // time thus starts again at 00:00, and 2 PM followed by :35 makes it 14:35.
          setSelected(dayjs(day));
          setChoosingTime(true);
        }}
        today={today.format(DAY)}
      />
    </Animated.View>
  );
  return (
    <>
      {step}
      <BottomSheetButton
        action
        onPress={() => onDateSelected(selected.toDate())}
        text={i18n.t('done')}
      />
    </>
  );
}
