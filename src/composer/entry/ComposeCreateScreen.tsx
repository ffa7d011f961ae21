/*
 * Lists the kinds of posts from getCreateModes as menu items and reports the one that is pressed.
 * It keeps no state and closes nothing itself: the caller decides what a choice leads to. The
 * texts are looked up by mode, so a new mode needs its own title and subtitle keys, except that
 * supervelm has a label for its title.
 */
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Icon } from '@/kit/icons/Icon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MenuItem } from '@/kit/menus/MenuItem';
import { B1, B2, H3 } from '@/kit/typography/texts';
import { SupervelmLabel } from '@/posts/footer/SupervelmLabel';

import type { CreateMode } from '../store/createComposeStore';
import { CaptureFabIcon } from './CaptureFabIcon';
import { getCreateModes } from './getCreateModes';

const styles = themedStyleSheet({
  hint: [
    { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, marginTop: 12 },
  ],
});

export interface ComposeCreateScreenProps {
  /** What the post is now; nothing if there is none yet. */
  selected?: CreateMode;
  /** The post answers an offer. */
  isAnswer?: boolean;
  /**
   * What it returns is not used here, so a handler may be async, but it has to deal with its own
   * failures.
   */
  onItemPress: (mode: CreateMode) => unknown;
}

/** What kinds of posts there are. */
export function ComposeCreateScreen({ selected, isAnswer, onItemPress }: ComposeCreateScreenProps) {
  const { i18n } = serviceLocator;
  // The hint is for a first choice only, so it goes once a mode is selected. Its small button has
  // no onPress and therefore can't be pressed.
  return (
    <>
      <H3 accessibilityRole="header" align="center" vertical="M">
        Create
      </H3>
      {getCreateModes(isAnswer).map(({ mode, icon }) => (
        <MenuItem
          key={mode}
          borderless
          leftIcon={<Icon color={mode === selected ? 'Link' : undefined} name={icon} />}
          noIcon
          onPress={() => onItemPress(mode)}
          subtitle={i18n.t(`composer.create.screen.${mode}.subtitle`)}
          title={
            mode === 'supervelm' ? (
              <SupervelmLabel font={B1} />
            ) : (
              i18n.t(`composer.create.screen.${mode}.title`)
            )
          }
        />
      ))}
      {!selected && (
        <View style={styles.hint}>
          <B2 color="secondary">Long press</B2>
          <CaptureFabIcon scale={0.5} />
          <B2 color="secondary">to skip this menu</B2>
        </View>
      )}
    </>
  );
}
