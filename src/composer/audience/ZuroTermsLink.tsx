import { APP_URI } from '@/foundation/config/constants';
import { Link } from '@/kit/text/Link';

/** Leads to what a member agrees to who earns with a post. */
export function ZuroTermsLink({ children }: { children: string }) {
  return <Link url={`${APP_URI}p/monetization-terms`}>{children}</Link>;
}
