import { useNavigation } from '@react-navigation/native';
import type { ListRenderItem } from '@shopify/flash-list';

import type { AppNavigation } from '@/frame/navigation/routes';

import { Column } from '../layout/Column';
import { OffsetList } from '../lists/OffsetList';
import { StickyListWrapper } from '../lists/StickyListWrapper';
import { Topbar } from '../topbar/Topbar';
import { SamplePost } from './SamplePost';
import { createSamplePost, type SamplePostRecord } from './samplePosts';
import { POSTS } from './sampleServices';

const renderPost: ListRenderItem<SamplePostRecord> = ({ item }) => <SamplePost {...item} />;
// Rows with a picture and rows without are drawn again as such.
const getType = ({ pictureHeight }: SamplePostRecord) => (pictureHeight > 0 ? 'picture' : 'text');
const getKey = ({ urn }: SamplePostRecord) => urn;

/** Thousands of posts that the list reads page by page. */
export function LongOffsetList() {
  return (
    <Column background="primary">
      <OffsetList endpointData="posts" fetchEndpoint="posts" renderItem={renderPost} />
    </Column>
  );
}

/** Thousands of posts that are all there, under a bar that slides away. */
export function LongStickyList() {
  const navigation = useNavigation<AppNavigation>();
  return (
    <Column background="primary">
      <StickyListWrapper
        header={<Topbar navigation={navigation} />}
        renderList={({ ListComponent, ...listProps }) => (
          <ListComponent
            {...listProps}
            data={allPosts}
            getItemType={getType}
            keyExtractor={getKey}
            renderItem={renderPost}
          />
        )}
      />
    </Column>
  );
}

const allPosts = Array.from({ length: POSTS }, (_, index) => createSamplePost(index));
