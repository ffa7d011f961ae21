/*
 * Joins a menu row to a selector: the row shows the current choice, a press opens the selector at
 * it, and the picked item is reported by its key.
 */
import { MenuItem, type MenuItemProps } from '@/kit/menus/MenuItem';
import { SelectorV2, type SelectorV2Props } from '@/kit/sheets/SelectorV2';
import { B2 } from '@/kit/typography/texts';

interface MenuItemSelectProps<Item>
  extends
    Omit<MenuItemProps, 'icon' | 'onPress'>,
    Pick<SelectorV2Props<Item>, 'data' | 'keyExtractor' | 'valueExtractor'> {
  /** Stands above the choices. */
  selectTitle?: string;
  /** The key of the current choice. */
  selected: string;
  /**
   * The row shows the new choice once the caller hands it back as `selected`.
   */
  onSelected: (key: string) => void;
}

/** A menu row with one choice of several, which a press offers. */
export function MenuItemSelect<Item>({
  selectTitle,
  data,
  keyExtractor,
  valueExtractor,
  selected,
  onSelected,
  ...itemProps
}: MenuItemSelectProps<Item>) {
  // A key without an item is shown as it stands, so the row is not left blank.
  const current = data.find((item) => keyExtractor(item) === selected);
  // `onPress` comes after the spread props, so that none of them can replace it.
  return (
    <SelectorV2
      data={data}
      keyExtractor={keyExtractor}
      onItemSelect={(item) => onSelected(keyExtractor(item))}
      title={selectTitle}
      valueExtractor={valueExtractor}
    >
      {(show) => (
        <MenuItem
          icon={<B2>{current === undefined ? selected : valueExtractor(current)}</B2>}
          isRightIconButton
          multiLine
          {...itemProps}
          onPress={() => show(selected)}
        />
      )}
    </SelectorV2>
  );
}
