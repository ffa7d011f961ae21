import { type ReactElement, type ReactNode, useDeferredValue } from 'react';
import { FlatList } from 'react-native';

import { B1 } from '@/kit/typography/texts';

import type { PickSuggestion } from './useAutoComplete';

interface ListProps<Item> {
  data: Item[];
  keyExtractor: (item: Item) => string;
  renderItem: (row: { item: Item }) => ReactElement;
  ListEmptyComponent?: ReactElement;
  keyboardShouldPersistTaps: 'handled';
  keyboardDismissMode: 'none';
}

/** A list made for the place: sheets need their own. */
export type SuggestionListComponent = <Item>(props: ListProps<Item>) => ReactNode;

/** What the lists of channels and of tags take. */
export interface SuggestionsProps {
  /** With its sign: "@an". */
  query: string;
  onSelect: PickSuggestion;
  flatListComponent?: SuggestionListComponent;
}

const PlainList: SuggestionListComponent = (props) => <FlatList {...props} />;

interface SuggestionListProps<Item> extends Pick<
  ListProps<Item>,
  'data' | 'keyExtractor' | 'renderItem'
> {
  flatListComponent?: SuggestionListComponent;
  /** Says that nothing was found, once the server has answered. */
  emptyText?: string | false;
}

/** The keyboard stays while the member looks through the list. */
export function SuggestionList<Item>({
  flatListComponent: List = PlainList,
  emptyText,
  data,
  ...listProps
}: SuggestionListProps<Item>) {
  const shown = useDeferredValue(data);
  // Whoever types on is past the word before there is an answer, and not held up by a list without rows.
  if (shown.length === 0 && !emptyText) return null;
  return (
    <List
      {...listProps}
      ListEmptyComponent={
        emptyText ? (
          <B1 align="center" color="secondary" vertical="XL">
            {emptyText}
          </B1>
        ) : undefined
      }
      data={shown}
      keyboardDismissMode="none"
      keyboardShouldPersistTaps="handled"
    />
  );
}
