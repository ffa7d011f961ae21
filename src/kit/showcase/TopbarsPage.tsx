/*
 * Shows the top bars and tab bars with sample tabs. Every tab bar here is controlled by the same
 * state, so a press in one moves the selection in the others too. This works because the tab lists
 * share their ids, which are also the titles.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import type { AppNavigation } from '@/frame/navigation/routes';

import { IconButton } from '../icons/IconButton';
import { TopBarButtonTabBar } from '../topbar/TopBarButtonTabBar';
import type { ButtonTab } from '../topbar/TopBarButtonTabBarItem';
import { Topbar } from '../topbar/Topbar';
import { TopbarTabbar } from '../topbar/TopbarTabbar';
import { Specimen } from './Specimen';

const TABS = ['Latest', 'Top', 'For you', 'Groups', 'Trending tags', 'Channels'].map((title) => ({
  id: title,
  title,
}));
/**
 * The first three tabs get "$0.50", "$1.50" and "$2.50" from their index; the rest get an empty
 * subtitle, so the bar is seen with both kinds side by side.
 */
const BALANCES = TABS.map((tab, index) => ({ ...tab, subtitle: index < 3 ? `$${index}.50` : '' }));
/**
 * The ids repeat the first four of TABS. Choosing "Trending tags" or "Channels" in another bar
 * therefore leaves this one with a current id that none of its tabs has.
 */
const ICONS: ButtonTab[] = [
  { id: 'Latest', icon: { name: 'notification', subtitle: 'All' } },
  { id: 'Top', icon: { name: 'tags', subtitle: 'Tags' } },
  { id: 'For you', icon: { name: 'chat', subtitle: 'Comments' } },
  { id: 'Groups', icon: { name: 'thumb-up' }, accessibilityLabel: 'Votes' },
];

export function TopbarsPage() {
  const navigation = useNavigation<AppNavigation>();
  const [current, setCurrent] = useState('Latest');
  // Spread into each tab bar, which keeps selection and handler the same for them all.
  const tabProps = { current, onChange: setCurrent };
  return (
    <>
      <Specimen name="Topbar">
        <Topbar navigation={navigation} />
      </Specimen>
      <Specimen name="Topbar with a title, and with a back button">
        <Topbar navigation={navigation} title="Discovery" />
        <Topbar navigation={navigation} showBack title="A title that is too long for the bar" />
      </Specimen>
      <Specimen name="TopbarTabbar">
        <TopbarTabbar tabs={TABS} {...tabProps} />
        <TopbarTabbar
          right={<IconButton accessibilityLabel="Filter" name="filter" />}
          tabs={BALANCES}
          {...tabProps}
        />
      </Specimen>
      <Specimen name="TopBarButtonTabBar: pills, texts, icons">
        <TopBarButtonTabBar tabs={TABS} {...tabProps} />
        <TopBarButtonTabBar buttonCmp="Touchable" tabs={TABS} {...tabProps} />
        <TopBarButtonTabBar buttonCmp="Touchable" tabs={ICONS} {...tabProps} />
      </Specimen>
    </>
  );
}
