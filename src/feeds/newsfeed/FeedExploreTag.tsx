/*
 * Draws a row with a tag on the left and a button on the right that opens the search for it. The
 * tag is the only prop, and a string, so memo skips the row while the text is the same. Navigation
 * comes from the context, so the row has to be rendered inside a navigator.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Button } from '@/kit/buttons/Button';
import { Icon } from '@/kit/icons/Icon';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { H3 } from '@/kit/typography/texts';

const styles = themedStyleSheet({
  row: [
    'rowJustifySpaceBetween',
    'alignCenter',
    'padding4x',
    'borderBottom',
    'bcolorPrimaryBorder',
  ],
});

/** Leads from the end of a feed to what others write about a tag. */
export const FeedExploreTag = memo(function FeedExploreTag({ tag }: { tag: string }) {
  // The hash sign is for the eye only: for the tag 'art' the row reads '#art', while the search is
  // given 'art'.
  const navigation = useNavigation<AppNavigation>();
  return (
    <View style={styles.row}>
      <Row align="centerStart" flex right="M">
        <Icon active name="explore" right="S" />
        <H3 numberOfLines={1}>{`#${tag}`}</H3>
      </Row>
      <Button
        mode="outline"
        onPress={() =>
          navigation.navigate('App', { screen: 'DiscoverySearch', params: { query: tag } })
        }
        size="small"
      >
        {serviceLocator.i18n.t('explore')}
      </Button>
    </View>
  );
});
