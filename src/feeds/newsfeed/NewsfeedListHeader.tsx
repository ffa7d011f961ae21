import { InitialOnboardingButton } from '@/auth/onboarding/progress/InitialOnboardingButton';
import { IS_TENANT } from '@/foundation/config/constants';
import type { NewsfeedStore } from '@/models/stores/NewsfeedStore';

import { PortraitBar } from '../portrait/PortraitBar';
import { CheckLanguage } from './CheckLanguage';
import { NewsfeedTabs } from './NewsfeedTabs';
import { RemoteBanner } from './RemoteBanner';
import { UpdateBanner } from './UpdateBanner';

/** What stands above the posts, and scrolls with them. */
export const NewsfeedListHeader = ({ newsfeed }: { newsfeed: NewsfeedStore }) => (
  <>
    <CheckLanguage />
    <UpdateBanner />
    {!IS_TENANT && <RemoteBanner />}
    {!IS_TENANT && <InitialOnboardingButton />}
    {!IS_TENANT && <PortraitBar />}
    <NewsfeedTabs newsfeed={newsfeed} />
  </>
);
