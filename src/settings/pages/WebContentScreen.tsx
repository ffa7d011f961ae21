/*
 * Takes the page name out of the link in the route, asks the CMS for that page and draws its
 * heading and body in a full-screen modal.
 */
import { APP_URI } from '@/foundation/config/constants';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ModalFullScreen } from '@/kit/screens/ModalFullScreen';
import { useAuxPagesQuery } from '@/network/cms/generated';

import { getPageName } from './getPageName';
import { PageText } from './PageText';

const NOT_FOUND = 'Resource not found';
const NOT_RETRIEVED = 'Resource could not be retrieved. If the problem persists please contact us.';

/** A page of the network's web site, drawn by the app itself. */
export default function WebContentScreen({ route }: RouteScreenProps<'WebContent'>) {
  // With `p/dmca/?from=mail#top` behind the app's address, the prefix goes first and then the
  // slash, query and fragment, which leaves `dmca`.
  const path = getPageName(route.params.path.replace(`${APP_URI}p/`, ''));
  const { data, isLoading } = useAuxPagesQuery({ path });
  // An empty result and a failed request both leave this undefined, so the two fallback texts
  // appear together.
  const page = data?.auxPages?.data[0]?.attributes;
  return (
    <ModalFullScreen back title={isLoading ? '' : (page?.h1 ?? NOT_FOUND)}>
      {isLoading ? <CenteredLoading /> : <PageText>{page?.body ?? NOT_RETRIEVED}</PageText>}
    </ModalFullScreen>
  );
}
