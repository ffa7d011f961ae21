/*
 * Explains the affiliate programme and leads to the two sheets that hand out links. Both sheets
 * are mounted along with the screen and stay closed until a button presents them through a ref.
 * Below them come the earnings, which depend on where the build is distributed. "View earnings"
 * leaves for the wallet, with params that name the currency and the section to show.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { GOOGLE_PLAY_STORE, IS_FROM_STORE } from '@/foundation/config/constants';
import { moduleI18n } from '@/foundation/i18n/moduleI18n';
import { OnboardingOverlay } from '@/frame/explainer/OnboardingOverlay';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Button } from '@/kit/buttons/Button';
import { Spacer } from '@/kit/layout/Spacer';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import type { BottomSheetModalControls } from '@/kit/sheets/BottomSheetModal';
import { B1, B2, B3, H2, H3 } from '@/kit/typography/texts';
import { affiliateTexts } from '@/locales/modules/affiliateTexts';
import { AffiliateInviteSheet } from './AffiliateInviteSheet';
import { AffiliateLinkSheet } from './AffiliateLinkSheet';
import { TotalEarnings } from './TotalEarnings';

// Runs when the module loads, so the texts are registered before the screen first renders. The
// name must be the same here and in createUseTranslation, or t would look for its keys elsewhere.
moduleI18n.addTexts('en', 'AffiliateModule', affiliateTexts);
const useTranslation = moduleI18n.createUseTranslation('AffiliateModule');

/**
 * The bar has no colour here, since Programme adds the one it is given.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 40, paddingHorizontal: 16 },
  bar: { width: 90, height: 5, borderRadius: 5, marginVertical: 14 },
});

/** What a member earns from those who come through their links. */
export default function AffiliateProgramScreen({
  navigation,
}: RouteScreenProps<'AffiliateProgram'>) {
  const t = useTranslation();
  // Presenting goes through a ref, so opening a sheet needs no state and no render of this screen.
  // The buttons use "?." because the ref is null until the sheet has mounted.
  const links = useRef<BottomSheetModalControls>(null);
  const invitation = useRef<BottomSheetModalControls>(null);
  // Two flags decide on the last part. With GOOGLE_PLAY_STORE set, the total, the button and the
  // note are all left out, and the metrics aren't requested either, since the hook that does so
  // lives in TotalEarnings. With only IS_FROM_STORE set, the total and the note stay and just
  // "View earnings" goes.
  return (
    <Screen onlyTopEdge safe>
      <ScreenHeader back title={t('screenTitle')} />
      <FitScrollView contentContainerStyle={styles.content}>
        <B1>{t('screenDescription')}</B1>
        <Programme color="#6D28D9" title="Affiliate">
          Earn 45% of all sales you refer for Boost, Velms+/Pro.
        </Programme>
        <Button onPress={() => links.current?.present()} top="L" type="action">
          Refer and earn
        </Button>

        <H2 top="XXL2">Invite your friends to Velms</H2>
        <B2 color="secondary" top="XS">
          Track rewards for friends that use your invite code to sign up on Velms. Earn for up to 1
          year.
        </B2>
        <Programme color="#3B82F6" title="Affiliate Referral">
          Earn 5% of all sales your affiliates refer to others.
        </Programme>
        <Programme color="#92C5FD" title="Creator Referral">
          Earn 5% of what any referred creator earns through features like Supervelm, Memberships,
          and Tips.
        </Programme>
        <Button mode="outline" onPress={() => invitation.current?.present()} top="L" type="action">
          Invite and earn
        </Button>

        {!GOOGLE_PLAY_STORE && (
          <>
            <TotalEarnings />
            {!IS_FROM_STORE && (
              <Button
                mode="outline"
                onPress={() =>
                  navigation.navigate('Wallet', { currency: 'cash', section: 'earnings' })
                }
              >
                View earnings
              </Button>
            )}
            <B3 color="secondary" top="L">
              Note - You will be credited as the click referrer for any purchases of Boosts and
              subscriptions (Velms+ and Pro) they make for the next 72 hours.
            </B3>
          </>
        )}
      </FitScrollView>
      <AffiliateLinkSheet ref={links} />
      <AffiliateInviteSheet ref={invitation} />
      <OnboardingOverlay type="affiliates" />
    </Screen>
  );
}

/**
 * A title, a coloured bar and a text. The children are typed as a string because they are put
 * straight into one text element.
 */
function Programme(props: { title: string; color: string; children: string }) {
  return (
    <Spacer top="XL">
      <H3>{props.title}</H3>
      <Spacer containerStyle={[styles.bar, { backgroundColor: props.color }]} />
      <B2 color="secondary">{props.children}</B2>
    </Spacer>
  );
}
