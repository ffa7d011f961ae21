/*
 * Connects the tabs to the filter of the console store and lets that filter decide what
 * accompanies them. A press on a tab sets the filter, and the redraw that follows picks the prompt
 * and the status filter to match; 'explore' has no status filter. Tenants get no prompt.
 */
import { observer } from 'mobx-react-lite';

import { IS_TENANT } from '@/foundation/config/constants';
import { TopbarTabbar, type TopbarTab } from '@/kit/topbar/TopbarTabbar';
import { useTranslation } from '../useTranslation';
import { type BoostFilter, useBoostConsoleStore } from './BoostConsoleStore';
import { BoostChannelPrompt, BoostLatestPostPrompt } from './prompts';
import { BoostStatusFilter } from './BoostStatusFilter';

/** Above the boosts: which of them are shown, and an invitation to make another. */
export const BoostTabBar = observer(function BoostTabBar() {
  const t = useTranslation();
  const store = useBoostConsoleStore();
  const { filter } = store;
  const tabs: TopbarTab<BoostFilter>[] = [
    { id: 'feed', title: t('Posts') },
    { id: 'sidebar', title: t('Channel + groups') },
    { id: 'explore', title: t('Explore') },
  ];
  // Only 'sidebar' invites to boost a channel or group; both 'feed' and 'explore' get the prompt
  // for the latest post.
  const Prompt = filter === 'sidebar' ? BoostChannelPrompt : BoostLatestPostPrompt;
  return (
    <>
      <TopbarTabbar
        current={filter}
        onChange={(id) => store.setFilter(id)}
        right={filter === 'explore' ? undefined : <BoostStatusFilter />}
        tabs={tabs}
      />
      {!IS_TENANT && <Prompt />}
    </>
  );
});
