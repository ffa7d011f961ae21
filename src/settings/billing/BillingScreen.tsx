import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { StripeCardSelector } from '@/kit/cards/StripeCardSelector';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Screen } from '@/kit/screens/Screen';
import { H3 } from '@/kit/typography/texts';

const styles = themedStyleSheet({
  cards: ['bgSecondaryBackground', 'borderTopHair', 'borderBottomHair', 'bcolorPrimaryBorder'],
});

/** The cards that the member has saved. Which of them pays is asked at each payment. */
export default function BillingScreen() {
  return (
    <Screen scroll>
      <View style={styles.cards}>
        <H3 font="regular" horizontal="L" vertical="L">
          {serviceLocator.i18n.t('wire.selectCredit')}
        </H3>
        <StripeCardSelector onCardSelected={() => {}} />
      </View>
    </Screen>
  );
}
