/*
 * Shows the chosen month as a pressable line and opens a sheet to choose another. The line keeps
 * no month of its own: a press opens the sheet through its ref, and a choice closes it and goes to
 * the owner, who must pass the new date back for the line to change.
 */
import dayjs from 'dayjs';
import { useRef } from 'react';

import { PressableLine } from '@/kit/buttons/PressableLine';
import { Icon } from '@/kit/icons/Icon';
import { Column } from '@/kit/layout/Column';
import { HairlineRow } from '@/kit/layout/HairlineRow';
import { B1, B2 } from '@/kit/typography/texts';
import { MonthYearPicker, type MonthYearPickerControls } from './MonthYearPicker';

interface MonthPickerProps {
  /** The middle of a month, as the next two and what `onConfirm` takes. */
  date: Date;
  minimumDate: Date;
  maximumDate: Date;
  onConfirm: (date: Date) => void;
}

/** A month, and a sheet to choose it from. */
export function MonthPicker({ date, onConfirm, ...range }: MonthPickerProps) {
  const picker = useRef<MonthYearPickerControls>(null);
  // Read in UTC because `getMonth` builds its dates in UTC; the one for March 2024 gives 03-2024.
  const text = dayjs.utc(date).format('MM-YYYY');
  return (
    <>
      <PressableLine accessibilityLabel={`Month ${text}`} onPress={() => picker.current?.show()}>
        <HairlineRow align="centerBetween" spacingType="padding" horizontal="L" vertical="M">
          <Column>
            <B2 color="secondary">Month</B2>
            <B1 font="medium">{text}</B1>
          </Column>
          <Icon name="calendar" size="small" />
        </HairlineRow>
      </PressableLine>
      <MonthYearPicker
        {...range}
        ref={picker}
        onChange={(month) => {
          picker.current?.dismiss();
          onConfirm(month);
        }}
        value={date}
      />
    </>
  );
}
