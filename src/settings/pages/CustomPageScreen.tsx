/*
 * Shows one of three known policy pages, chosen by the name taken from the route's page parameter.
 * The text is fetched by type and may turn out to be only a link elsewhere, in which case the link
 * is opened in the system and the screen closes. An unknown name is logged, reported to the member
 * and closed as well. Otherwise the screen shows a loading sign, the text or a failure message.
 */
import { useEffect } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { openLinkInSystem } from '@/frame/links/openLinkInSystem';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { showNotification } from '@/foundation/toasts/showNotification';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ModalFullScreen } from '@/kit/screens/ModalFullScreen';
import { H4 } from '@/kit/typography/texts';

import { getPageName } from './getPageName';
import { PageText } from './PageText';
import { CustomPageType, useCustomPage } from './useCustomPage';

/** By the end of their address. */
const PAGES = new Map([
  ['privacy-policy', { type: CustomPageType.PRIVACY_POLICY, title: 'Policy' }],
  ['terms-of-service', { type: CustomPageType.TERMS_OF_SERVICE, title: 'Terms' }],
  [
    'community-guidelines',
    { type: CustomPageType.COMMUNITY_GUIDELINES, title: 'Community guidelines' },
  ],
]);

/** A policy of the network, or the way to where it is kept. */
export default function CustomPageScreen({ route }: RouteScreenProps<'CustomPages'>) {
  const close = useCloseOnce();
  const name = getPageName(route.params.page);
  // Undefined for an unknown name. The hook below still has to be called then, as hooks may not
  // depend on a condition.
  const page = PAGES.get(name);
  const { customPage, isLoading } = useCustomPage(page?.type);
  const externalLink = customPage?.externalLink;

  useEffect(() => {
    // A known page without a link stays open. That holds during loading too, when the link is not
    // known yet, so the effect runs again once it arrives.
    if (page && !externalLink) return;
    if (externalLink) {
      void openLinkInSystem(externalLink);
    } else {
      serviceLocator.log.warn('Unknown custom page type', name);
      showNotification('Page not found');
    }
    close();
  }, [name, page, externalLink, close]);

  // In both cases the effect is closing the screen, so nothing is drawn in the meantime.
  if (!page || externalLink) return null;
  return (
    <ModalFullScreen back title={page.title}>
      {isLoading && <CenteredLoading />}
      {customPage && <PageText siteLinks={false}>{customPage.content}</PageText>}
      {!isLoading && !customPage && (
        <H4 align="center" top="XL">
          Loading failed, please try again.
        </H4>
      )}
    </ModalFullScreen>
  );
}
