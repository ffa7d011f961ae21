import { authScreens } from './auth/screens';
import { feedsScreens } from './feeds/screens';
import { frameScreens } from './frame/screens';
import { registerParts } from './frame/navigation/parts';
import { registerScreens } from './frame/navigation/screens';
import { mediaScreens } from './media/screens';
import { postsScreens } from './posts/screens';
import { settingsScreens } from './settings/screens';

// Each folder lists its screens; none of them is loaded before it is first shown.
registerScreens(frameScreens);
registerScreens(authScreens);
registerScreens(mediaScreens);
registerScreens(postsScreens);
registerScreens(feedsScreens);
registerScreens(settingsScreens);

// What higher folders add to the tabs and the drawer.
registerParts({
  FloatingAudioPlayer: () => import('./media/audio/FloatingAudioPlayer'),
  PortraitBarLoader: () => import('./feeds/portrait/PortraitBarLoader'),
});
