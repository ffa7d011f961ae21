/*
 * Shows the two browsers as options, and stores a choice as soon as it is pressed. The local state
 * moves the mark at once, while a timer holds back the optional onSelected callback. Without that
 * callback no timer starts.
 */
import { useEffect, useRef, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { PreferredBrowser } from '@/frame/links/OpenURLService';
import { Spacer } from '@/kit/layout/Spacer';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { SectionTitle } from '@/kit/sheets/SectionTitle';
import { SectionSubtitle } from '../SectionSubtitle';

/** The member sees the choice before something else happens. */
const CLOSE_DELAY = 500;

/** Lets the member choose where links to other sites open. */
export function ChooseBrowser({ onSelected }: { onSelected?: () => void }) {
  const { i18n } = serviceLocator;
  const openURL = serviceLocator.resolve('openURL');
  const [browser, setBrowser] = useState(openURL.preferredBrowser);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Leaving the view drops a waiting callback, so a closed sheet does not act later.
  useEffect(() => () => clearTimeout(closing.current), []);

  const choose = (choice: PreferredBrowser) => {
    setBrowser(choice);
    openURL.setPreferredBrowser(choice);
    // A new choice restarts the wait. Presses at 0 and 400 ms lead to one callback at 900 ms, not
    // to one at 500 and another at 900.
    clearTimeout(closing.current);
    if (onSelected) closing.current = setTimeout(onSelected, CLOSE_DELAY);
  };
  return (
    <>
      <SectionTitle>{i18n.t('settings.chooseBrowserDescription')}</SectionTitle>
      <MenuItemOption
        onPress={() => choose(PreferredBrowser.InApp)}
        selected={browser === PreferredBrowser.InApp}
        title={i18n.t('settings.inAppBrowser')}
      />
      <MenuItemOption
        noBorderTop
        onPress={() => choose(PreferredBrowser.System)}
        selected={browser === PreferredBrowser.System}
        title={i18n.t('settings.defaultBrowser')}
      />
      <Spacer top="L">
        <SectionSubtitle>{i18n.t('settings.chooseBrowserHint')}</SectionSubtitle>
      </Spacer>
    </>
  );
}
