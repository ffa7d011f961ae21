/*
 * Lets a member edit their tags in a sheet, as a draft that reaches the discovery store only on
 * saving. Tags from that store are copied into a store of the sheet's own, where taps on the rows
 * and the floating input change them. Saving sends the selected and the removed tags together,
 * then tells the owner and closes the sheet. If it fails, the sheet stays open with the draft in
 * it.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { SectionList, useWindowDimensions } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { useBusyTap } from '@/kit/buttons/useBusyTap';
import { IconButton } from '@/kit/icons/IconButton';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MenuItem } from '@/kit/menus/MenuItem';
import { MenuSubtitle } from '@/kit/menus/MenuSubtitle';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { BottomSheetModal, type BottomSheetModalControls } from '@/kit/sheets/BottomSheetModal';
import { FloatingInput, type FloatingInputControls } from '@/kit/sheets/FloatingInput';

import type { DiscoveryTag } from './DiscoveryV2Store';
import { TagsManagerStore } from './TagsManagerStore';
import { useDiscoveryV2Store } from './useDiscoveryV2Store';

const styles = themedStyleSheet({ heading: ['bgPrimaryBackgroundHighlight'] });

/**
 * Whoever owns the sheet can only open and close it. The draft stays inside.
 */
export type DiscoveryTagsManagerControls = Pick<BottomSheetModalControls, 'present' | 'dismiss'>;

interface DiscoveryTagsManagerProps {
  /** For what depends on the tags and is not the regular store's own. */
  onSaved?: () => void;
  ref: Ref<DiscoveryTagsManagerControls>;
}

/** A sheet in which the member chooses the tags that they want to read about. */
export const DiscoveryTagsManager = observer(function DiscoveryTagsManager({
  onSaved,
  ref,
}: DiscoveryTagsManagerProps) {
  const { i18n, log } = serviceLocator;
  const { height } = useWindowDimensions();
  const discovery = useDiscoveryV2Store();
  const { tags, trendingTags } = discovery;
  // Created once for each mounted sheet, so the draft outlives every render and is not shared
  // between two sheets.
  const [manager] = useState(() => new TagsManagerStore());
  const sheet = useRef<BottomSheetModalControls>(null);
  const input = useRef<FloatingInputControls>(null);

  useEffect(() => {
    // What is loaded meanwhile must not undo what the member is choosing.
    if (!manager.isChanged) manager.setTags(tags, trendingTags);
  }, [manager, tags, trendingTags]);

  // There is no dependency list, so the handle is made anew after each render.
  useImperativeHandle(ref, () => ({
    present: () => {
      // Unlike the effect above, this does not ask whether something was changed: opening begins
      // with the tags of the store. If these are still to be loaded, the effect brings them in
      // when they arrive, as long as the member has not changed anything by then.
      manager.setTags(discovery.tags, discovery.trendingTags);
      // Opened from what members with the plan see, these may not have been needed before.
      if (discovery.trendingTags.length === 0) void discovery.loadTags();
      sheet.current?.present();
    },
    dismiss: () => sheet.current?.dismiss(),
  }));

  // The order matters. The draft counts as saved, and the owner loads what depends on the tags,
  // only after the server call has succeeded. When it throws, none of the steps after it run, so
  // Save can be pressed again with the same choice.
  const { isBusy: isSaving, press: save } = useBusyTap(async () => {
    try {
      await discovery.saveTags(manager.selected, manager.removed);
      manager.onSaved();
      onSaved?.();
      sheet.current?.dismiss();
    } catch (failure) {
      // A failure that is handled already gets no second message here. The sheet stays open in
      // this case too.
      if (isHandled(failure)) return;
      log.exception('[DiscoveryTagsManager]', failure);
      showNotification(i18n.t('settings.errorSaving'), 'danger');
    }
  });

  // Hides the input only if the tag was taken. One that is refused, such as a tag of two
  // characters, leaves the field open with its text.
  const createTag = () => {
    if (manager.createTag()) input.current?.hide();
  };

  // The same row serves both sections. What its icon shows and what a tap does follow from the
  // draft, not from the section that it is in.
  const renderTag = ({ item }: { item: DiscoveryTag }) => {
    const isSelected = manager.isSelected(item);
    return (
      <MenuItem
        icon={isSelected ? 'remove-circle' : 'add-circle'}
        onPress={() => (isSelected ? manager.deselectTag(item) : manager.selectTag(item))}
        title={`#${item.value}`}
      />
    );
  };

  // The list compares its props to decide whether to draw again, so the selection is also given as
  // extra data for the icons to follow it. Its height is fixed from that of the window: 860 points
  // give (860 - 60) * 0.6 = 480. The input stands beside the sheet, not inside it.
  return (
    <>
      <BottomSheetModal ref={sheet} hasList title={i18n.t('discovery.manage')}>
        <Row>
          <Column flex>
            <BottomSheetButton onPress={() => input.current?.show()} text={i18n.t('add')} />
          </Column>
          <Column flex>
            <BottomSheetButton action loading={isSaving} onPress={save} text={i18n.t('save')} />
          </Column>
        </Row>
        <SectionList
          extraData={manager.selected}
          keyExtractor={({ value }) => value}
          renderItem={renderTag}
          renderSectionHeader={({ section }) => (
            <Column containerStyle={styles.heading}>
              <MenuSubtitle>{section.title.toUpperCase()}</MenuSubtitle>
            </Column>
          )}
          sections={[
            { title: i18n.t('discovery.yourTags'), data: manager.selected },
            { title: i18n.t('discovery.otherTags'), data: manager.other },
          ]}
          stickySectionHeadersEnabled
          style={{ height: (height - 60) * 0.6 }}
        />
      </BottomSheetModal>
      <FloatingInput
        ref={input}
        autoCapitalize="none"
        autoCorrect={false}
        onChangeText={(text) => manager.setValue(text)}
        onSubmitEditing={createTag}
        // A tag that is too short can be typed on.
        submitBehavior="submit"
        value={manager.inputValue}
      >
        <IconButton
          accessibilityLabel={i18n.t('add')}
          left="S"
          name="add-circle"
          onPress={createTag}
          size={22}
        />
      </FloatingInput>
    </>
  );
});
