/*
 * Writes the friendly name of an earnings source and, for the source 'partner' alone, a line of
 * links to the upgrade screen. The member's plan flags are read while rendering, so the observer
 * redraws the line when a plan changes.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';

import type { AppNavigation } from '@/frame/navigation/routes';
import { Column } from '@/kit/layout/Column';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Link } from '@/kit/text/Link';
import { B1, B2 } from '@/kit/typography/texts';
import { useCurrentUser } from '@/network/sessions/useCurrentUser';
import { getFriendlyLabel } from './getFriendlyLabel';

const styles = themedStyleSheet({ plan: ['fontMedium'] });

/** A source of earnings; with the plans that would open it to the member. */
export const EarningTitle = observer(function EarningTitle({ id }: { id: string }) {
  const navigation = useNavigation<AppNavigation>();
  const user = useCurrentUser();
  // The flag becomes the `pro` parameter of the upgrade screen: false from the zuro link, true
  // from the other.
  const renderPlan = (name: string, pro: boolean) => (
    <Link
      decoration={false}
      onPress={() => navigation.navigate('UpgradeScreen', { pro })}
      style={styles.plan}
    >
      {name}
    </Link>
  );
  // With zuro but not pro, only "Upgrade to pro" is left; with pro, or without a user, the line is
  // gone.
  return (
    <Column flex>
      <B1 font="medium">{getFriendlyLabel(id)}</B1>
      {id === 'partner' && user && !user.pro && (
        <B2>
          Upgrade to {!user.zuro && <>{renderPlan('zuro', false)} or </>}
          {renderPlan('pro', true)}
        </B2>
      )}
    </Column>
  );
});
