/*
 * Shows a label and the current value in a row that opens a sheet of items when pressed. The sheet
 * hands its `show` function to the row, which passes the selected key along. A picked item goes
 * back to the parent as its key; no choice is stored here, so the row changes once the parent
 * passes a new `selected`.
 */
import { MPressable } from '@/kit/buttons/MPressable';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { SelectorV2, type SelectorV2Props } from '@/kit/sheets/SelectorV2';
import { B1 } from '@/kit/typography/texts';

const styles = themedStyleSheet({
  row: [
    'rowJustifySpaceBetween',
    'alignCenter',
    'padding4x',
    'bgSecondaryBackground',
    'borderTopHair',
    'borderBottomHair',
    'bcolorPrimaryBorder',
  ],
});

interface RowInputSelectorProps<Item> extends Pick<
  SelectorV2Props<Item>,
  'data' | 'keyExtractor' | 'valueExtractor'
> {
  label: string;
  /** The key of the chosen item. */
  selected?: string;
  onSelected: (key: string) => void;
  /** Of the sheet with the items. */
  selectTitle?: string;
}

/** A row of a form with one of several values at its end. */
export function RowInputSelector<Item>({
  label,
  selected,
  onSelected,
  selectTitle = '',
  ...list
}: RowInputSelectorProps<Item>) {
  const { data, keyExtractor, valueExtractor } = list;
  // With no item of that key, the end of the row stays empty.
  const current = data.find((item) => keyExtractor(item) === selected);
  return (
    <SelectorV2
      {...list}
      onItemSelect={(item) => onSelected(keyExtractor(item))}
      title={selectTitle}
    >
      {(show) => (
        <MPressable onPress={() => show(selected)} style={styles.row}>
          <B1 color="secondary">{label}</B1>
          <B1>{current && valueExtractor(current)}</B1>
        </MPressable>
      )}
    </SelectorV2>
  );
}
