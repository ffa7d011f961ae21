/*
 * Draws the boost settings as groups of radio options and hands each choice to a store. The
 * settings are fetched from api/v1/settings and the channel in the answer becomes a
 * BoostSettingsStore; until there is one, a spinner or an error with a retry is drawn. GROUPS
 * decides which groups appear, in which order and with which values, so a setting needs no markup
 * of its own. The screen and its groups are observers, so a change in the store's values moves the
 * marked option without a new fetch.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { InfoPopup } from '@/kit/inputs/InfoPopup';
import { Row } from '@/kit/layout/Row';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { B1, B2, B3 } from '@/kit/typography/texts';
import { resumeChanges } from '@/network/changes/resumeChanges';
import { useApiFetch } from '@/network/rest/useApiFetch';
import type { AccountSettings } from '@/network/settings/SettingsApiService';
import {
  BoostPartnerSuitability,
  type BoostSettings,
  BoostSettingsStore,
} from './BoostSettingsStore';

export { BoostPartnerSuitability };

/**
 * A union with one member for each setting, made by mapping over the keys and then indexing with
 * them. This ties the values of the options to the id of the same group: 'openContent' accepts
 * only booleans, and 'showBoostChannel' only members of BoostPartnerSuitability.
 */
type Group = {
  [Id in keyof BoostSettings]: {
    id: Id;
    /** By the keys of their labels. */
    options: Partial<Record<OptionLabel, BoostSettings[Id]>>;
    /** The size of its explanation. */
    tooltip: { width: number; height: number };
    /** The app shows nothing of it. */
    browserOnly?: boolean;
    /** Only members of the plan can change it. */
    velmsZuro?: boolean;
  };
}[keyof BoostSettings];

/**
 * Each label is also the end of a translation key, so 'optIn' is titled by settings.boost.optIn. A
 * new label needs a text under that key.
 */
type OptionLabel = 'enable' | 'disable' | 'controversial' | 'safe' | 'optIn' | 'optOut';

const ENABLED = { enable: true, disable: false };

/**
 * The order here is the order on the screen, and the order of the keys in options is the order of
 * the radio buttons, since Object.entries keeps it. The id also picks two texts, its heading and
 * its tooltip, as in settings.boost.openContent and settings.boost.openContentTooltip.
 */
const GROUPS: readonly Group[] = [
  {
    id: 'viewBoostedContent',
    options: ENABLED,
    tooltip: { width: 200, height: 75 },
    velmsZuro: true,
  },
  {
    id: 'showBoostChannel',
    options: {
      controversial: BoostPartnerSuitability.CONTROVERSIAL,
      safe: BoostPartnerSuitability.SAFE,
      disable: BoostPartnerSuitability.DISABLED,
    },
    tooltip: { width: 220, height: 75 },
  },
  {
    id: 'boostAutoRotation',
    options: ENABLED,
    tooltip: { width: 200, height: 75 },
    browserOnly: true,
  },
  { id: 'openContent', options: ENABLED, tooltip: { width: 230, height: 100 } },
  {
    id: 'liquiditySpot',
    options: { optIn: true, optOut: false },
    tooltip: { width: 230, height: 100 },
    browserOnly: true,
  },
];

/** With large text there is no room for its marks beside it. */
const styles = StyleSheet.create({ heading: { flexWrap: 'wrap' }, title: { flexShrink: 1 } });

/** What the member wants to see of boosts, in the feeds and on their channel. */
export default observer(function BoostSettingsScreen() {
  const { i18n } = serviceLocator;
  const { result, error, loading, fetch } = useApiFetch<
    BoostSettingsStore,
    { channel: AccountSettings }
  >('api/v1/settings', {
    // The new store goes through resumeChanges under the name 'boosts', and what comes back from
    // there is the result that gets drawn.
    updateState: ({ channel }) => resumeChanges('boosts', new BoostSettingsStore(channel)),
  });
  // The error gives way to the spinner while another try is running. Once there is a result this
  // branch is passed over, so a later error does not replace the options.
  if (!result) {
    return (
      <Screen>
        {error && !loading ? (
          <ErrorLoading
            message={i18n.t('cantLoad')}
            tryAgain={() => void fetch().catch(() => {})}
          />
        ) : (
          <CenteredLoading />
        )}
      </Screen>
    );
  }
  return (
    <Screen edges={['bottom']} safe scroll>
      <B1 color="secondary" horizontal="L" vertical="L">
        {i18n.t('settings.boost.description')}
      </B1>
      {GROUPS.map((group) => (
        <OptionGroup key={group.id} group={group} store={result} />
      ))}
    </Screen>
  );
});

interface OptionGroupProps {
  group: Group;
  store: BoostSettingsStore;
}

/**
 * Object.entries forgets which value type belongs to the id, hence the cast to never when a value
 * is chosen; the Group type has already checked the pairs. An option is marked by strict equality:
 * with liquiditySpot at false, optOut is selected and optIn is not.
 */
const OptionGroup = observer(function OptionGroup({ group, store }: OptionGroupProps) {
  const { i18n, session } = serviceLocator;
  const { id, browserOnly, options, tooltip, velmsZuro } = group;
  // Undefined for a group without velmsZuro, which leaves its options enabled. For the others it
  // depends on the zuro of the session's user.
  const isLocked = velmsZuro && !session.getUser().zuro;
  return (
    <>
      <Row align="centerStart" containerStyle={styles.heading} horizontal="L" top="L">
        <Row align="centerStart" containerStyle={styles.title}>
          <B2
            accessibilityRole="header"
            color="tertiary"
            containerStyle={styles.title}
            font="medium"
            right="XS"
          >
            {i18n.t(`settings.boost.${id}`).toUpperCase()}
          </B2>
          <InfoPopup info={i18n.t(`settings.boost.${id}Tooltip`)} isThemed {...tooltip} />
        </Row>
        {browserOnly && <Mark text={i18n.t('browserOnly')} />}
        {velmsZuro && <Mark text={i18n.t('velmsZuroFeature')} />}
      </Row>
      {Object.entries(options).map(([label, value]) => (
        <MenuItemOption
          key={label}
          borderless
          disabled={isLocked}
          mode="radio"
          onPress={() => void store.choose(id, value as never)}
          selected={store.values[id] === value}
          title={i18n.t(`settings.boost.${label as OptionLabel}`)}
        />
      ))}
    </>
  );
});

const Mark = ({ text }: { text: string }) => (
  <B3 color="secondary" left="XS">
    {`(${text})`}
  </B3>
);
