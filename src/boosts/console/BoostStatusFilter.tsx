/*
 * Lets the member narrow their boosts to one status, through a sheet of radio buttons. The choice
 * is kept in the console store as feedFilter and not here: the label and the marked button are
 * both derived from it, and a press writes it back.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { BaseFeedFilter } from '@/kit/sheets/BaseFeedFilter';
import { RadioButton } from '@/kit/sheets/RadioButton';
import { runAfterInteractions } from '@/platform/runAfterInteractions';
import { BoostStatus } from '../boostEnums';
import { useTranslation } from '../useTranslation';
import { useBoostConsoleStore } from './BoostConsoleStore';

const styles = StyleSheet.create({ toggle: { paddingHorizontal: 12 } });

const OPTIONS = [
  { value: 'all', title: 'All' },
  { value: BoostStatus.PENDING, title: 'Pending' },
  { value: BoostStatus.APPROVED, title: 'Approved' },
  { value: BoostStatus.COMPLETED, title: 'Completed' },
  { value: BoostStatus.REJECTED, title: 'Rejected' },
] as const;

export const BoostStatusFilter = observer(function BoostStatusFilter() {
  const t = useTranslation();
  const store = useBoostConsoleStore();
  // This is the very object from OPTIONS, so the buttons can compare by identity. A filter that is
  // not in the list gives the label 'All' with no button marked.
  const current = OPTIONS.find(({ value }) => value === store.feedFilter);
  return (
    <BaseFeedFilter
      containerStyles={styles.toggle}
      label={t(current?.title ?? 'All')}
      title={t('Boost status')}
    >
      {(close) =>
        OPTIONS.map((option) => (
          <RadioButton
            key={option.value}
            onPress={() => {
              // The sheet is told to close first, and the new filter is left to
              // runAfterInteractions instead of being set within the press.
              close();
              runAfterInteractions(() => store.setFeedFilter(option.value));
            }}
            selected={option === current}
            title={t(option.title)}
          />
        ))
      }
    </BaseFeedFilter>
  );
});
