import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { RemoveButton } from '@/media/attachments/RemoveButton';
import type { AttachmentStore } from '@/media/attachments/AttachmentStore';
import { isVideo } from '@/media/services/MediaObject';
import { VideoPlayer } from '@/media/video/VideoPlayer';
import { Image } from '@/platform/Image';

import type { ComposeStore } from '../store/createComposeStore';
import { UploadBar } from './UploadBar';

const styles = themedStyleSheet({
  tile: ['flexContainer', 'bgTertiaryBackground', { borderRadius: 10, overflow: 'hidden' }],
  remove: [{ position: 'absolute', top: 12, right: 12 }],
});

interface MediaPreviewItemProps {
  store: ComposeStore;
  attachment: AttachmentStore;
}

/** One picture or video of the post, with what takes it away again. */
export const MediaPreviewItem = observer(function MediaPreviewItem({
  store,
  attachment,
}: MediaPreviewItemProps) {
  const { isEdit, portraitMode } = store;
  const { uri, uploading } = attachment;
  const source = useMemo(() => serviceLocator.api.mediaSource(uri), [uri]);
  const isClip = isVideo(attachment);
  // What is pasted into an edited post is not the post's yet.
  const isFixed = isEdit ? !attachment.ephemeral : portraitMode && !isClip;
  return (
    <View style={styles.tile}>
      {isClip ? (
        // The server alone has the video of an edited post. With a post, that post's video would play.
        <VideoPlayer
          {...(uri ? { video: source } : { entity: store.entity })}
          autoplay
          repeat
          resizeMode="contain"
        />
      ) : (
        <Image contentFit="cover" source={source} style={StyleSheet.absoluteFill} />
      )}
      {!isFixed && (
        <RemoveButton
          iconSize={26}
          onPress={() => store.attachments.removeMedia(attachment)}
          size={35}
          style={styles.remove}
        />
      )}
      {uploading && <UploadBar />}
    </View>
  );
});
