/*
 * Draws the floating preview of one attachment above a comment: a clipped box with the medium, a
 * dark layer over it during the upload, and a button at its corner that deletes the attachment.
 * All state is read from the AttachmentStore, and as an observer the component renders again when
 * upload progress or the medium changes. Without an attachment it renders nothing. While the
 * comment is being sent the button is left out, so the medium cannot be deleted midway.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ProgressRing } from '@/kit/media/ProgressRing';
import { DotSpinner } from '@/kit/status/DotSpinner';
import { Image } from '@/platform/Image';

import { getRatio } from '../images/getPictureShape';
import { isVideo } from '../services/MediaObject';
import { VideoPlayer } from '../video/VideoPlayer';
import type { AttachmentStore } from './AttachmentStore';
import { RemoveButton } from './RemoveButton';

/** In points. */
const MAX_HEIGHT = 150;

/**
 * The rounded clipping sits on medium and not on box, because the button sticks out 15 points
 * beyond the top right corner of box and would be cut off there.
 */
const styles = themedStyleSheet({
  box: [
    'bgPrimaryBackground',
    {
      position: 'absolute',
      bottom: 15,
      left: 20,
      borderRadius: 15,
      boxShadow: '0 2px 8px rgba(0, 0, 0, 0.35)',
    },
  ],
  medium: [StyleSheet.absoluteFill, { borderRadius: 15, overflow: 'hidden' }],
  upload: [
    StyleSheet.absoluteFill,
    { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  ],
  remove: [{ position: 'absolute', top: -15, right: -15 }],
});

/** Floats over a comment that is being written, and shows what goes with it. */
export const MediaPreview = observer(function MediaPreview({
  attachment,
  isSending = false,
}: {
  attachment: AttachmentStore;
  /** It goes with the comment, and can no longer be taken away. */
  isSending?: boolean;
}) {
  const { width: windowWidth } = useWindowDimensions();
  const { ephemeral, hasAttachment, uri, uploading, progress } = attachment;
  // Upload progress renders this often, so the source is made anew only when uri changes. As a
  // hook it has to run before the early return below, or the number of hooks would differ between
  // renders.
  const source = useMemo(() => serviceLocator.api.mediaSource(uri), [uri]);
  if (!hasAttachment) return null;

  const ratio = getRatio(attachment) ?? 1;
  // The width is bounded twice, and the height follows from it, so the ratio is kept. In a window
  // 400 wide, a ratio of 2 gives min(320, 300) = 300 by 150, and a ratio of 3 gives min(320, 450)
  // = 320 by about 107.
  const width = Math.min(windowWidth * 0.8, MAX_HEIGHT * ratio);
  return (
    <View style={[styles.box, { width, height: width / ratio }]}>
      <View style={styles.medium}>
        {/* Of a video that a comment already has, only the still picture is known. */}
        {isVideo(attachment) && ephemeral ? (
          <VideoPlayer video={source} />
        ) : (
          <Image contentFit="cover" source={source} style={StyleSheet.absoluteFill} />
        )}
        {uploading && (
          <View style={styles.upload}>
            {progress > 0 ? (
              <ProgressRing color="white" progress={progress} size={40} />
            ) : (
              <DotSpinner color="white" />
            )}
          </View>
        )}
      </View>
      {!isSending && (
        <RemoveButton
          icon="cross-disc"
          iconSize={32}
          onPress={() => attachment.delete()}
          size={32}
          style={styles.remove}
        />
      )}
    </View>
  );
});
