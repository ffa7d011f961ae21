import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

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
}: {
  attachment: AttachmentStore;
}) {
  const { width: windowWidth } = useWindowDimensions();
  const { hasAttachment, uri, uploading, progress } = attachment;
  const video = useMemo(() => ({ uri }), [uri]);
  if (!hasAttachment) return null;

  const ratio = getRatio(attachment) ?? 1;
  const width = Math.min(windowWidth * 0.8, MAX_HEIGHT * ratio);
  return (
    <View style={[styles.box, { width, height: width / ratio }]}>
      <View style={styles.medium}>
        {isVideo(attachment) ? (
          <VideoPlayer video={video} />
        ) : (
          <Image contentFit="cover" source={video} style={StyleSheet.absoluteFill} />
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
      <RemoveButton onPress={() => attachment.delete()} style={styles.remove} />
    </View>
  );
});
