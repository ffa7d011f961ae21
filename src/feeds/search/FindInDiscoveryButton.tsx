/*
 * Shows the text that suggestions are given for as a link, and a press opens the discovery search
 * with it. The label reads `search` while the press sends `searchText`; typing sets both to the
 * same value.
 */
import { observer } from 'mobx-react-lite';

import { FONT_FAMILY } from '@/foundation/styles/tokens';
import { PressableLine } from '@/kit/buttons/PressableLine';
import { MText } from '@/kit/typography/MText';
import { B1 } from '@/kit/typography/texts';
import { useStores } from '@/models/stores/useStores';

const bold = { fontFamily: FONT_FAMILY.bold };

/** Leads from the suggestions to everything that the text finds. */
export const FindInDiscoveryButton = observer(function FindInDiscoveryButton() {
  // `searchDiscovery` uses `this`, so it can be passed on bare only as long as the store binds its
  // methods.
  const { search, searchDiscovery } = useStores().searchBar;
  return (
    <PressableLine onPress={searchDiscovery}>
      <B1 color="link" horizontal="L" vertical="L">
        See results for <MText style={bold}>{search}</MText>
      </B1>
    </PressableLine>
  );
});
