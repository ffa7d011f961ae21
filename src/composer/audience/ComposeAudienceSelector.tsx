/*
 * Shows the audience of the post on a pill button and opens the selector at a tap. Nothing is
 * handed back from there: the selector gets the store itself, a choice changes its audience, and
 * the observer draws the label anew.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Icon } from '@/kit/icons/Icon';

import type { Audience } from '../store/Audience';
import type { ComposeStore } from '../store/createComposeStore';
import { pushAudienceSelector } from './pushAudienceSelector';

// Names of groups can be long.
const styles = StyleSheet.create({ place: { flexShrink: 1 } });

/** Says whom the post is for, and opens the choice. */
export const ComposeAudienceSelector = observer(function ComposeAudienceSelector({
  store,
}: {
  store: ComposeStore;
}) {
  const open = useSingleTap(() => pushAudienceSelector({ store }));
  return (
    <View style={styles.place}>
      <Button
        align="start"
        icon={<Icon color="Link" name="chevron-down" size="small" />}
        mode="outline"
        onPress={open}
        reversedIcon
        size="pill"
        type="action"
      >
        {getLabel(store.audience)}
      </Button>
    </View>
  );
});

/**
 * Runs while the observer renders, so the names read here are tracked too. A group or tier without
 * a name gives an empty label.
 */
function getLabel(audience: Audience): string {
  switch (audience.type) {
    case 'group':
      return audience.group.name ?? '';
    case 'membership':
      return audience.tier.name ?? '';
    // The other types build their key from the type itself, as in
    // composer.audienceSelector.titles.public, so each needs a title under that name.
    default:
      return serviceLocator.i18n.t(`composer.audienceSelector.titles.${audience.type}`);
  }
}
