import type { ReactElement } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Column } from '../layout/Column';
import { Spacer } from '../layout/Spacer';
import { B1, H2 } from '../typography/texts';
import { askInSheet } from './askInSheet';
import { BottomSheetButton } from './BottomSheetButton';

interface Question {
  title: string;
  /** A text, or an element that says it. */
  description?: string | ReactElement;
  /** By default "Confirm". */
  actionText?: string;
  /** By default "Cancel". */
  cancelText?: string;
}

export interface ConfirmProps extends Question {
  onConfirm: () => void;
  onCancel: () => void;
}

/** A question with a button to go ahead and one to leave it. */
export function Confirm({
  title,
  description,
  actionText,
  cancelText,
  onConfirm,
  onCancel,
}: ConfirmProps) {
  const { i18n } = serviceLocator;
  return (
    <SafeAreaView edges={['bottom']}>
      <Column bottom="S" horizontal="L">
        <H2 accessibilityRole="header" align="center" bottom="L">
          {title}
        </H2>
        {typeof description === 'string' ? <B1>{description}</B1> : description}
      </Column>
      <BottomSheetButton action onPress={onConfirm} solid text={actionText ?? i18n.t('confirm')} />
      <BottomSheetButton onPress={onCancel} text={cancelText ?? i18n.t('cancel')} />
      <Spacer bottom="L" />
    </SafeAreaView>
  );
}

/** Asks before something is done. False also when the sheet is closed without a choice. */
export async function confirm(question: Question): Promise<boolean> {
  const answer = await askInSheet<boolean>(
    (give) => <Confirm {...question} onCancel={() => give(false)} onConfirm={() => give(true)} />,
    { accessibilityLabel: question.title },
  );
  return answer ?? false;
}
