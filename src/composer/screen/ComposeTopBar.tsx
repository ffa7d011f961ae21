/*
 * Renders the bar above the post, with a cross, the mode and the send button. The cross calls back
 * to the screen, which decides about closing. The mode is read from the store and written back to
 * it when another one is picked. Sending goes through publish with the same store, and its
 * progress comes back as the store's posting flag, which changes both buttons.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Icon } from '@/kit/icons/Icon';
import { IconButton } from '@/kit/icons/IconButton';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import { H3 } from '@/kit/typography/texts';
import { BaseModel } from '@/models/entities/BaseModel';
import { SupervelmLabel } from '@/posts/footer/SupervelmLabel';

import { pushComposeCreateScreen } from '../entry/pushComposeCreateScreen';
import type { ComposeStore } from '../store/createComposeStore';
import { publish } from './publish';

const styles = themedStyleSheet({
  bar: ['rowJustifyStart', 'alignCenter', 'paddingHorizontal4x', { minHeight: 56, gap: 4 }],
  space: ['flexContainer'],
  send: [{ flexDirection: 'row', alignItems: 'center', gap: 12 }],
  uploading: [{ opacity: 0.25 }],
});

interface ComposeTopBarProps {
  store: ComposeStore;
  onPressBack: () => void;
}

/** Closes the composer, says what is being written, and sends it. */
export const ComposeTopBar = observer(function ComposeTopBar({
  store,
  onPressBack,
}: ComposeTopBarProps) {
  const { i18n } = serviceLocator;
  return (
    <View style={styles.bar}>
      <IconButton
        accessibilityLabel={i18n.t('close')}
        name="close"
        onPress={onPressBack}
        size={30}
      />
      <ModeButton store={store} />
      <View style={styles.space} />
      <SendButton store={store} />
    </View>
  );
});

/**
 * Names what is being written and opens the choice of modes. An edit is named as such whatever its
 * mode, so the special label is for new posts.
 */
const ModeButton = observer(function ModeButton({ store }: { store: ComposeStore }) {
  const { createMode, isEdit, isSupervelmReply, posting } = store;
  // Edits and tenant networks keep their mode, so the arrow goes as well. Posting merely disables
  // the button, and the arrow stays.
  const isFixed = isEdit || IS_TENANT;
  // The menu is told whether this answers an offer, since such an answer cannot be sold as well
  // and the entry for that is left out.
  const choose = useSingleTap(() =>
    pushComposeCreateScreen({
      selected: createMode,
      isAnswer: isSupervelmReply,
      onItemPress: (mode) => store.setCreateMode(mode),
    }),
  );
  return (
    <Button
      align="center"
      color="primary"
      disabled={isFixed || posting}
      font="bold"
      icon={isFixed ? undefined : <Icon name="chevron-down" size="small" />}
      mode="flat"
      onPress={choose}
      reversedIcon
    >
      {!isEdit && createMode === 'supervelm' ? (
        <SupervelmLabel font={H3} height={27} />
      ) : (
        getTitle(store)
      )}
    </Button>
  );
});

/**
 * The test for an edit has to come first. A mode other than 'boost' falls back to the title of a
 * new post; 'supervelm' is drawn by ModeButton before it gets here.
 */
function getTitle({ createMode, isEdit }: ComposeStore): string {
  if (isEdit) return 'Edit Post';
  return serviceLocator.i18n.t(
    createMode === 'boost' ? 'composer.create.boost' : 'composer.create.newPost',
  );
}

const SendButton = observer(function SendButton({ store }: { store: ComposeStore }) {
  // An open gallery counts as an upload, so the post waits for what is picked. Pending attachments
  // hold it back too, unless one has failed: then the button can be pressed and publish gets its
  // turn.
  const { attachments, isEdit, isValid, picking, posting, time_created } = store;
  const { i18n, styles: theme } = serviceLocator;
  const send = useSingleTap(() => publish(store));
  // One that has failed is told of when the post is sent.
  const isUploading = Boolean(picking) || (attachments.isPending && !attachments.hasFailed);
  // The spinner takes the place of the button, so there is nothing to press a second time while
  // the post is on its way.
  if (posting) return <ActivityIndicator color={theme.getColor('Link')} size={28} />;
  return (
    <View style={styles.send}>
      {BaseModel.isScheduled(time_created) && <Icon name="alarm" size="small" />}
      {isEdit ? (
        <Button mode="flat" onPress={send} type="action">
          {i18n.t('save')}
        </Button>
      ) : (
        <IconButtonNext
          accessibilityLabel={i18n.t('send')}
          color={isValid ? 'Link' : 'Icon'}
          disabled={!isValid || isUploading}
          name="send"
          onPress={send}
          style={isUploading && styles.uploading}
          testID="PostButton"
        />
      )}
    </View>
  );
});
