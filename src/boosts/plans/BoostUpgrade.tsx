/*
 * Offers the two plans as cards and sends the member to UpgradeScreen for the one they press. That
 * screen reports back through the onComplete callback in its params, upon which this one closes as
 * well, so the member does not return to an offer they have taken up. The cards are drawn from one
 * list, whose plan names also pick the style and the pro flag.
 */
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { MPressable } from '@/kit/buttons/MPressable';
import { Icon } from '@/kit/icons/Icon';
import { Column } from '@/kit/layout/Column';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { B1, H2, H3 } from '@/kit/typography/texts';

/**
 * A minimum height rather than a fixed one lets a card grow when its text wraps or is enlarged.
 */
const card = [
  {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 150,
    padding: 16,
    borderRadius: 4,
  },
] as const;

/**
 * The keys zuro and pro have to match the plan names in OFFERS, because each card takes its style
 * by that name.
 */
const styles = themedStyleSheet({
  zuro: [...card, 'bgSecondaryBackground', { marginBottom: 50 }],
  pro: [...card, 'bgLink'],
  texts: ['flexContainer'],
});

/**
 * The amounts are plain text and are not worked out from the prices that UpgradeScreen loads, so a
 * change of prices has to be made here too.
 */
const OFFERS = [
  {
    plan: 'zuro',
    icon: 'queue',
    title: 'Upgrade to Velms+',
    subtitle: 'Get $7 / month or $50 / year in Boost credits',
    color: 'primary',
    iconColor: 'PrimaryText',
  },
  {
    plan: 'pro',
    icon: 'pro',
    title: 'Upgrade to Velms Pro',
    subtitle: 'Get $50 / month or $480 / year in Boost credits',
    color: 'black',
    iconColor: 'Black',
  },
] as const;

/** Follows on the boost of a member without a plan. */
export default function BoostUpgrade({ navigation }: RouteScreenProps<'BoostUpgrade'>) {
  const close = useCloseOnce();
  const open = (pro: boolean) =>
    navigation.navigate('UpgradeScreen', {
      pro,
      // UpgradeScreen passes an empty object when the plan turns out to be there already. That is
      // truthy, so this screen closes then as well.
      onComplete: (payment) => payment && close(),
    });
  return (
    <Screen safe scroll>
      <ScreenHeader back backIcon="close" />
      <Column space="L">
        <H2 accessibilityRole="header">{'Upgrade and get your\nnext boost free'}</H2>
        <B1 bottom="XL" color="secondary" top="M">
          Unleash the full power of Velms+ or Pro by subscribing and get a chance to have your next
          boost be free through Boost credits!
        </B1>
        {OFFERS.map(({ plan, icon, title, subtitle, color, iconColor }) => (
          <MPressable key={plan} onPress={() => open(plan === 'pro')} style={styles[plan]}>
            <Icon color={iconColor} name={icon} size="large" />
            <Column containerStyle={styles.texts}>
              <H3 color={color}>{title}</H3>
              <B1 color={color} top="S">
                {subtitle}
              </B1>
            </Column>
          </MPressable>
        ))}
      </Column>
    </Screen>
  );
}
