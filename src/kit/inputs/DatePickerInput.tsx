import dayjs from 'dayjs';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { runAfterInteractions } from '@/platform/runAfterInteractions';

import { PressableLine } from '../buttons/PressableLine';
import { Icon } from '../icons/Icon';
import { Column } from '../layout/Column';
import type { UnitName } from '../layout/getSpacingStylesNext';
import { Row } from '../layout/Row';
import { BottomSheetButton } from '../sheets/BottomSheetButton';
import { BottomSheetModal, type BottomSheetModalControls } from '../sheets/BottomSheetModal';
import { B1, B2 } from '../typography/texts';
import { MonthCalendar } from './MonthCalendar';
import { type DayValue, getUtcDay } from './utcDays';

/** How far back a day can be chosen, in years: far enough for a date of birth. */
const LONGEST_AGO = 150;

interface DatePickerControls {
  show(): void;
  dismiss(): void;
}

export interface DatePickerInputProps {
  date?: DayValue;
  /** Takes the chosen day as the instant at which it begins in UTC. */
  onConfirm: (date: Date) => void;
  /** By default 150 years ago. */
  minimumDate?: DayValue;
  /** By default today. */
  maximumDate?: DayValue;
  /** Around the line. */
  spacing?: UnitName;
  /** Puts the spacing only above and below. */
  noHorizontal?: boolean;
  /** Leaves out the title "Date". */
  hideTitle?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<DatePickerControls>;
}

/** A day, and a calendar to choose it from. */
export function DatePickerInput({
  date,
  onConfirm,
  minimumDate,
  maximumDate,
  spacing = 'L',
  noHorizontal,
  hideTitle,
  containerStyle,
  testID,
  ref,
}: DatePickerInputProps) {
  const { i18n } = serviceLocator;
  const sheet = useRef<BottomSheetModalControls>(null);
  const show = () => sheet.current?.present();
  const dismiss = () => sheet.current?.dismiss();
  useImperativeHandle(ref, () => ({ show, dismiss }));

  const confirm = (day: string) => {
    onConfirm(dayjs.utc(day).toDate());
    runAfterInteractions(dismiss);
  };
  const text = formatDay(date);

  return (
    <>
      <PressableLine
        accessibilityLabel={[i18n.t('wallet.date'), text].join(' ')}
        onPress={show}
        style={containerStyle}
        testID={testID}
      >
        <Row align="centerBetween" {...{ [noHorizontal ? 'vertical' : 'space']: spacing }}>
          <Column>
            {!hideTitle && <B2 color="secondary">{i18n.t('wallet.date')}</B2>}
            <B1 font="medium">{text}</B1>
          </Column>
          <Icon name="calendar" size="small" />
        </Row>
      </PressableLine>
      <BottomSheetModal ref={sheet} accessibilityLabel={i18n.t('wallet.date')} hasList>
        <DayChoice {...{ date, minimumDate, maximumDate }} onDayPress={confirm} />
        <BottomSheetButton onPress={dismiss} text={i18n.t('close')} />
      </BottomSheetModal>
    </>
  );
}

function formatDay(date: DayValue): string {
  const { i18n } = serviceLocator;
  if (!date) return '';
  return getUtcDay(date) === getUtcDay(new Date())
    ? i18n.t('wallet.today')
    : i18n.date(date, 'date', 'UTC');
}

interface DayChoiceProps extends Pick<
  DatePickerInputProps,
  'date' | 'minimumDate' | 'maximumDate'
> {
  onDayPress: (day: string) => void;
}

/** Made when the sheet opens, so that its "today" is not that of the day the screen was opened. */
function DayChoice({ date, minimumDate, maximumDate, onDayPress }: DayChoiceProps) {
  const [now] = useState(() => dayjs.utc());
  return (
    <MonthCalendar
      from={getUtcDay(date || now)}
      maximumDay={getUtcDay(maximumDate || now)!}
      minimumDay={getUtcDay(minimumDate || now.subtract(LONGEST_AGO, 'year'))!}
      onDayPress={onDayPress}
    />
  );
}
