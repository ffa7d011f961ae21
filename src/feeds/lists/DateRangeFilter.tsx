import dayjs from 'dayjs';
import { useRef, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MonthCalendar } from '@/kit/inputs/MonthCalendar';
import { getUtcDay } from '@/kit/inputs/utcDays';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { BottomSheetModal, type BottomSheetModalControls } from '@/kit/sheets/BottomSheetModal';
import { RadioButton } from '@/kit/sheets/RadioButton';

/** Days as "YYYY-MM-DD". */
interface Days {
  from?: string;
  to?: string;
}

export interface DateRangeFilterProps {
  /** The one in force, in milliseconds. */
  range?: { from: number; to: number };
  /** Takes the first and the last day, each as the instant at which it begins in UTC. */
  onConfirm: (start: Date, end: Date) => void;
  clear: () => void;
}

/** Lets the member choose between all days and some. */
export function DateRangeFilter({ range, onConfirm, clear }: DateRangeFilterProps) {
  const { i18n } = serviceLocator;
  const sheet = useRef<BottomSheetModalControls>(null);
  // It can be had again after all days were chosen.
  const [last, setLast] = useState<Days>({
    from: getUtcDay(range && new Date(range.from)),
    to: getUtcDay(range && new Date(range.to)),
  });
  const chosen = useRef(last);

  const open = () => {
    // Half a choice is forgotten.
    chosen.current = last;
    sheet.current?.present();
  };
  const confirm = () => {
    const { from, to } = chosen.current;
    if (!from || !to || (range && from === last.from && to === last.to)) return;
    setLast({ from, to });
    onConfirm(new Date(from), new Date(to));
  };
  const text = last.from && last.to ? `: ${formatDay(last.from)} - ${formatDay(last.to)}` : '';

  return (
    <>
      <RadioButton onPress={clear} selected={!range} title={i18n.t('discovery.filters.all')} />
      <RadioButton
        onPress={open}
        selected={Boolean(range)}
        title={i18n.t('range', { range: text }).replace(' :', ':').trim()}
      />
      <BottomSheetModal
        ref={sheet}
        accessibilityLabel={i18n.t('wallet.date')}
        hasList
        onDismiss={confirm}
      >
        <RangeCalendar initial={last} onChange={(days) => (chosen.current = days)} />
        <BottomSheetButton
          action
          onPress={() => sheet.current?.dismiss()}
          solid
          text={i18n.t('done')}
        />
      </BottomSheetModal>
    </>
  );
}

interface RangeCalendarProps {
  initial: Days;
  onChange: (days: Days) => void;
}

/** The days pressed are the first and the last in turn. */
function RangeCalendar({ initial, onChange }: RangeCalendarProps) {
  const [now] = useState(() => dayjs.utc());
  const [days, setDays] = useState(initial);
  const [isFirst, setFirst] = useState(true);

  const choose = (day: string) => {
    const next = isFirst ? { ...days, from: day } : { ...days, to: day };
    if (next.from && next.to && next.from > next.to) delete next[isFirst ? 'to' : 'from'];
    setDays(next);
    setFirst(!isFirst);
    onChange(next);
  };
  return (
    <MonthCalendar
      {...days}
      // Posts can be scheduled.
      maximumDay={getUtcDay(now.add(1, 'year'))!}
      minimumDay={getUtcDay(now.subtract(20, 'year'))!}
      onDayPress={choose}
    />
  );
}

function formatDay(day: string): string {
  const { i18n } = serviceLocator;
  return day === getUtcDay(new Date()) ? i18n.t('wallet.today') : i18n.date(day, 'date', 'UTC');
}
