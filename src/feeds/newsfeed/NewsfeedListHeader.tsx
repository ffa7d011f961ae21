import { memo } from 'react';

import { InitialOnboardingButton } from '@/auth/onboarding/progress/InitialOnboardingButton';
import { IS_TENANT } from '@/foundation/config/constants';
import type { NewsfeedStore } from '@/models/stores/NewsfeedStore';

import { PortraitBar } from '../portrait/PortraitBar';
import { CheckLanguage } from './CheckLanguage';
import { NewsfeedTabs } from './NewsfeedTabs';
import { RemoteBanner } from './RemoteBanner';
import { UpdateBanner } from './UpdateBanner';

/** What stands above the posts, and scrolls with them. It is not drawn anew with each page of posts. */
export const NewsfeedListHeader = memo(function NewsfeedListHeader({
  newsfeed,
}: {
  newsfeed: NewsfeedStore;
}) {
  return (
    <>
      <CheckLanguage />
      <UpdateBanner />
      {!IS_TENANT && <RemoteBanner />}
      {!IS_TENANT && <InitialOnboardingButton />}
      {!IS_TENANT && <PortraitBar />}
      <NewsfeedTabs newsfeed={newsfeed} />
    </>
  );
});
