/*
 * Draws two groups of tappable numbers, the 24 hours above twelve minutes that lie five apart.
 * Neither group keeps a choice of its own: a tap sends a whole time through `onChange`, made of
 * the tapped number and the other one from the props. The mark moves only when the owner passes
 * the new time back.
 */
import dayjs from 'dayjs';
import { Pressable, StyleSheet, View } from 'react-native';

import { MText } from '../typography/MText';
import { useModernTheme } from './useModernTheme';

const HOURS = Array.from({ length: 24 }, (_, index) => index);
/**
 * From 0 to 55. A `minute` in between, such as 7, matches none of them, so nothing is marked, and
 * a tap on an hour hands the 7 on unchanged.
 */
const MINUTES = Array.from({ length: 12 }, (_, index) => 5 * index);

/**
 * A number takes a sixth of the width, so the hours wrap into four lines and the minutes into two.
 */
const styles = StyleSheet.create({
  picker: { paddingHorizontal: 12, gap: 12 },
  numbers: { flexDirection: 'row', flexWrap: 'wrap' },
  number: { width: `${100 / 6}%`, height: 44, alignItems: 'center', justifyContent: 'center' },
  face: { paddingHorizontal: 8, height: 36, justifyContent: 'center', borderRadius: 18 },
  text: { fontSize: 15 },
});

export interface TimePickerProps {
  /**
   * Counts from 0 to 23, also where the labels read AM and PM.
   */
  hour: number;
  minute: number;
  onChange: (time: { hour: number; minute: number }) => void;
}

/** A time of the day: all hours and minutes to choose from, each a single tap away. */
export function TimePicker({ hour, minute, onChange }: TimePickerProps) {
  // Only languages without AM and PM count beyond twelve.
  const hourFormat = dayjs().hour(13).format('LT').includes('13') ? 'HH' : 'h A';
  return (
    <View style={styles.picker}>
      <Numbers
        chosen={hour}
        format={(value) => dayjs().hour(value).format(hourFormat)}
        onChoose={(value) => onChange({ hour: value, minute })}
        values={HOURS}
      />
      <Numbers
        chosen={minute}
        format={(value) => `:${String(value).padStart(2, '0')}`}
        onChoose={(value) => onChange({ hour, minute: value })}
        values={MINUTES}
      />
    </View>
  );
}

interface NumbersProps {
  /**
   * These serve as React keys too, so none may occur twice.
   */
  values: number[];
  chosen: number;
  format: (value: number) => string;
  onChoose: (value: number) => void;
}

function Numbers({ values, chosen, format, onChoose }: NumbersProps) {
  const colors = useModernTheme();
  return (
    <View accessibilityRole="radiogroup" style={styles.numbers}>
      {values.map((value) => {
        const isChosen = value === chosen;
        return (
          <Pressable
            key={value}
            accessibilityRole="radio"
            aria-checked={isChosen}
            onPress={() => onChoose(value)}
            style={styles.number}
          >
            <View style={[styles.face, isChosen && { backgroundColor: colors.accent }]}>
              <MText style={[styles.text, { color: isChosen ? colors.selectedText : colors.text }]}>
                {format(value)}
              </MText>
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}
