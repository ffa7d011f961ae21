import { APP_SCHEME_URI } from '@/foundation/config/constants';

/** Makes the links of a markdown text that lead into the network's own site open in the app. */
export const fixDeepLinks = (text: string) => text.replaceAll('](/', `](${APP_SCHEME_URI}`);
