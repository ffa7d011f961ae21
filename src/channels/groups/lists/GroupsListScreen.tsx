/*
 * Shows the member's groups in an offset list, under a header that changes once the first rows
 * have arrived. Each list update hands its rows to the screen, which keeps them in a ref and
 * raises a flag for the header when there are some. A join event on a group model is compared with
 * those rows, and refreshes the list through its handle when the group is not among them. With no
 * rows, an empty state with suggestions of its own stands in the list.
 */
import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';

import { Recommendation } from '@/feeds/recommendations/Recommendation';
import { useModelEvent } from '@/feeds/useModelEvent';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { OnboardingOverlay } from '@/frame/explainer/OnboardingOverlay';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Button } from '@/kit/buttons/Button';
import { Divider } from '@/kit/controls/Divider';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { OffsetList, type OffsetListHandle } from '@/kit/lists/OffsetList';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { AnimatedHeight } from '@/kit/status/AnimatedHeight';
import { Topbar } from '@/kit/topbar/Topbar';
import { H3 } from '@/kit/typography/texts';
import { GroupModel } from '@/models/entities/GroupModel';

import { GroupMemberships } from './GroupMemberships';
import { GroupsEmpty } from './GroupsEmpty';
import { OWN_GROUPS } from './ownGroups';

const styles = themedStyleSheet({ empty: ['borderTopHair', 'bcolorPrimaryBorder'] });

/** The groups that the member is in, and ways to others. */
export default function GroupsListScreen({ navigation, route }: RouteScreenProps<'GroupsList'>) {
  const title = serviceLocator.i18n.t('discovery.filters.groups');
  const list = useRef<OffsetListHandle>(null);
  // Goes from false to true and never back, so a later update without rows leaves the button and
  // the suggestion in the header where they are.
  const [hadGroups, setHadGroups] = useState(false);
  // A ref and not state: only the event handler reads it, so new rows need no render of the screen
  // on its account.
  const shown = useRef<readonly GroupModel[]>([]);
  const noticeGroups = useCallback((rows: GroupModel[]) => {
    shown.current = rows;
    if (rows.length > 0) setHadGroups(true);
  }, []);
  // Among the suggestions, or on another screen. Whoever has left a group here can join it again.
  useModelEvent(GroupModel, 'joinedGroup', ({ guid }) => {
    // With groups a and b in the list, joining b changes nothing, while joining c loads the list
    // again. Until the first update the ref is empty, and then a join of whatever group refreshes.
    if (!shown.current.some((group) => group.guid === guid)) list.current?.refreshList();
  });
  return (
    <Screen onlyTopEdge safe>
      {route.params?.showTopBar ? (
        <Topbar navigation={navigation} noInsets title={title} />
      ) : (
        <ScreenHeader back title={title} />
      )}
      <OffsetList
        ref={list}
        {...OWN_GROUPS}
        ListEmptyComponent={NoGroups}
        header={<Header hasGroups={hadGroups} />}
        onListUpdate={noticeGroups}
      />
      <OnboardingOverlay type="groups_memberships" />
    </Screen>
  );
}

function Header({ hasGroups }: { hasGroups: boolean }) {
  const { i18n, navigation } = serviceLocator;
  return (
    <>
      {hasGroups && (
        <>
          <Row align="centerStart" space="L">
            <Button
              onPress={() => navigation.navigate('GroupsDiscovery')}
              size="medium"
              spinner
              type="action"
            >
              Discover
            </Button>
          </Row>
          <Divider />
        </>
      )}
      <AnimatedHeight>
        {/* It loads with the groups. Later it would push them away from the member's finger. */}
        <Recommendation location="feed" size={1} type="group" visible={hasGroups} />
      </AnimatedHeight>
      <GroupMemberships />
      <H3 accessibilityRole="header" left="L" vertical="M">
        {i18n.t('groups.joined')}
      </H3>
    </>
  );
}

/**
 * Asks for five suggestions where the header asks for one. The header's stays invisible until a
 * group has arrived, so a member who has had none on this screen sees just these.
 */
const NoGroups = () => (
  <View style={styles.empty}>
    <GroupsEmpty />
    <Divider />
    <Recommendation location="feed" size={5} type="group" />
  </View>
);
