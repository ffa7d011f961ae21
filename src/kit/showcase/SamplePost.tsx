/*
 * Draws one sample post from a record: a head with avatar and name, the text with its tags and
 * links, and a picture if the record asks for one. The list samples use it as their row, and the
 * differing text and picture heights give them rows of uneven size.
 */
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Image } from '@/platform/Image';

import { Avatar } from '../avatar/Avatar';
import { hairline } from '../layout/hairline';
import { Tags } from '../text/Tags';
import { B1, B3 } from '../typography/texts';
import { picture } from './picture';
import type { SamplePostRecord } from './samplePosts';

/**
 * The picture has no height here, because that comes from each record.
 */
const styles = StyleSheet.create({
  post: { padding: 16 },
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  names: { marginLeft: 12 },
  text: { fontSize: 16, lineHeight: 22 },
  picture: { marginTop: 12, borderRadius: 8 },
});

/** As much as a post of a feed is to draw. */
export function SamplePost({ name, text, pictureHeight }: SamplePostRecord) {
  // The comparison yields false for a height of 0, which draws nothing; writing pictureHeight &&
  // would leave a bare 0 in a View, which React Native rejects outside a Text.
  return (
    <View style={[styles.post, hairline.bottom]} testID="post">
      <View style={styles.head}>
        <Avatar size="small" source={picture} />
        <View style={styles.names}>
          <B1 font="medium">{name}</B1>
          <B3 color="secondary">2 hours ago</B3>
        </View>
      </View>
      <Tags navigation={serviceLocator.navigation} style={styles.text}>
        {text}
      </Tags>
      {pictureHeight > 0 && (
        <Image source={picture} style={[styles.picture, { height: pictureHeight }]} />
      )}
    </View>
  );
}
