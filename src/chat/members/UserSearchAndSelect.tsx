/*
 * Searches for members and keeps a selection that outlives each single search. The typed text
 * becomes a query once it is long enough, useUserSearch fetches the matches, and a press on a row
 * adds or removes that member. The selection is kept apart from the results and passed to the
 * ActionButton of the parent on each render, so the parent needs no state of its own.
 */
import { useQuery } from '@tanstack/react-query';
import { type ComponentType, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Icon } from '@/kit/icons/Icon';
import { ThemedTextInput } from '@/kit/inputs/ThemedTextInput';
import { KeyboardSpacingView } from '@/kit/layout/KeyboardSpacingView';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { B1 } from '@/kit/typography/texts';
import type { UserModel } from '@/models/entities/UserModel';

import { ChatUserChip } from './ChatUserChip';
import ChatUserItem from './ChatUserItem';

const SHORTEST_QUERY = 3;

const styles = themedStyleSheet({
  fill: ['flexContainer'],
  field: [
    'bcolorPrimaryBorder',
    {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      height: 46,
      borderWidth: 1,
      borderRadius: 8,
      marginHorizontal: 16,
      paddingHorizontal: 12,
    },
  ],
  input: ['colorPrimaryText', 'fontL', { flex: 1, alignSelf: 'stretch' }],
  chips: [{ flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 16 }],
  bar: ['borderTop', 'bcolorPrimaryBorder', { padding: 16 }],
});

export interface ActionButtonProps {
  /**
   * In the order in which they were picked, and empty at first.
   */
  selectedUsers: UserModel[];
}

interface UserSearchAndSelectProps {
  ActionButton: ComponentType<ActionButtonProps>;
  /** What to do here. */
  description: string;
  /** The guids of those who cannot be picked. */
  ignore?: readonly string[];
}

/** Finds members and keeps those who are picked, for the button at the bottom. */
export function UserSearchAndSelect({
  ActionButton,
  description,
  ignore = [],
}: UserSearchAndSelectProps) {
  const [text, setText] = useState('');
  // Holds whole models rather than guids, because the chips must still show a name when the member
  // is no longer among the results.
  const [selected, setSelected] = useState<UserModel[]>([]);
  // A text below the limit counts as no query: "ze" gives an empty string and "zeb" is passed on
  // as it is. Spaces are not trimmed and count as letters.
  const query = text.length < SHORTEST_QUERY ? '' : text;
  // A new query has no data until its answer arrives, so the list is empty meanwhile instead of
  // showing the former matches.
  const { data: users = [], isLoading, isError } = useUserSearch(query);

  // Compared by guid, since a later search may return another object for the same member.
  const isSelected = ({ guid }: UserModel) => selected.some((user) => user.guid === guid);
  // Works from the current state rather than the rendered one, so quick presses in a row do not
  // undo each other.
  const remove = ({ guid }: UserModel) =>
    setSelected((current) => current.filter((user) => user.guid !== guid));
  const toggle = (user: UserModel) =>
    isSelected(user) ? remove(user) : setSelected((current) => [...current, user]);

  // The description shows only while there is neither a query nor a selection. Ignored members are
  // left out here, at drawing time, so the cached results do not depend on the ignore list. Taps
  // are let through while the keyboard is open, so a row can be picked with one press.
  return (
    <KeyboardSpacingView enabled safe style={styles.fill}>
      <View style={styles.field}>
        <Icon color="SecondaryText" name="search" size={22} />
        <ThemedTextInput
          accessibilityLabel="Search for people"
          autoCapitalize="none"
          autoCorrect={false}
          onChangeText={setText}
          placeholder="Search for people"
          placeholderTextColor={serviceLocator.styles.getColor('TertiaryText')}
          style={styles.input}
          value={text}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.fill}>
        {!query && selected.length === 0 && <Note>{description}</Note>}
        {isLoading && <CenteredLoading />}
        {isError && <Note>Error searching users</Note>}
        {selected.length > 0 && (
          <View style={styles.chips}>
            {selected.map((user) => (
              <ChatUserChip key={user.guid} onPress={() => remove(user)} user={user} />
            ))}
          </View>
        )}
        {users.map(
          (user) =>
            !ignore.includes(user.guid) && (
              <ChatUserItem
                key={user.guid}
                onPress={() => toggle(user)}
                selected={isSelected(user)}
                user={user}
              />
            ),
        )}
      </ScrollView>
      <View style={styles.bar}>
        <ActionButton selectedUsers={selected} />
      </View>
    </KeyboardSpacingView>
  );
}

const Note = ({ children }: { children: string }) => (
  <B1 align="center" color="secondary" horizontal="L" top="XL">
    {children}
  </B1>
);

/** @param query finds nobody when it is empty */
function useUserSearch(query: string) {
  // Each text has its own cache entry. Typing the same one again within five seconds uses the
  // answer at hand, and an unused answer is dropped after ten. An empty query is disabled, so it
  // sends nothing and shows no spinner.
  return useQuery({
    queryKey: ['search', query],
    // The signed-in member is taken out of the results, so nobody can pick themselves. An error
    // thrown here becomes isError and the note in the list.
    async queryFn() {
      const { guid } = serviceLocator.session.getUser();
      const users = await serviceLocator.resolve('searchBar').getSuggestedSearch(query);
      return users.filter((user) => user.guid !== guid);
    },
    enabled: query !== '',
    staleTime: 5000,
    gcTime: 10_000,
    // It would copy the models.
    structuralSharing: false,
  });
}
