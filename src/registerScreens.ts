import { authScreens } from './auth/screens';
import { feedsScreens } from './feeds/screens';
import { frameScreens } from './frame/screens';
import { registerScreens } from './frame/navigation/screens';
import { settingsScreens } from './settings/screens';

// Each folder lists its screens; none of them is loaded before it is first shown.
registerScreens(frameScreens);
registerScreens(authScreens);
registerScreens(feedsScreens);
registerScreens(settingsScreens);
