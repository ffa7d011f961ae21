/*
 * Joins a form row to a sheet of items. A press on the row calls `show` with the chosen key, and
 * the item picked in the sheet goes back to the caller as a key through `onSelected`. The choice
 * itself is kept by the caller.
 */
import { SelectorV2, type SelectorV2Props } from '../sheets/SelectorV2';
import { InputBase, type InputBaseProps } from './InputBase';

export interface InputSelectorProps<Item>
  extends
    Omit<InputBaseProps, 'value' | 'onPress' | 'icon' | 'style'>,
    Pick<SelectorV2Props<Item>, 'data' | 'keyExtractor' | 'valueExtractor'> {
  /** The key of the chosen item. */
  selected?: string;
  onSelected: (key: string) => void;
  /** Of the sheet with the items. */
  selectTitle?: string;
}

/** A row of a form for one of several values. */
export function InputSelector<Item>({
  data,
  keyExtractor,
  valueExtractor,
  selected,
  onSelected,
  selectTitle,
  ...row
}: InputSelectorProps<Item>) {
  // Without a match, as when nothing is chosen yet, this is undefined and the row shows its label
  // only. Of items with the same key the first counts.
  const current = data.find((item) => keyExtractor(item) === selected);
  return (
    <SelectorV2
      data={data}
      keyExtractor={keyExtractor}
      onItemSelect={(item) => onSelected(keyExtractor(item))}
      title={selectTitle}
      valueExtractor={valueExtractor}
    >
      {(show) => (
        <InputBase
          {...row}
          icon="chevron-down"
          onPress={() => show(selected)}
          style={{ minHeight: 90 }}
          value={current && valueExtractor(current)}
        />
      )}
    </SelectorV2>
  );
}
