import { observer } from 'mobx-react-lite';

import { PressableLine } from '@/kit/buttons/PressableLine';
import { MText } from '@/kit/typography/MText';
import { B1 } from '@/kit/typography/texts';
import { useStores } from '@/models/stores/useStores';

const bold = { fontWeight: '700' } as const;

/** Leads from the suggestions to everything that the text finds. */
export const FindInDiscoveryButton = observer(function FindInDiscoveryButton() {
  const { search, searchDiscovery } = useStores().searchBar;
  return (
    <PressableLine onPress={searchDiscovery}>
      <B1 color="link" horizontal="L" vertical="L">
        See results for <MText style={bold}>{search}</MText>
      </B1>
    </PressableLine>
  );
});
