/*
 * Full-screen versions of the list samples, for trying out long scrolling. Both take the same
 * renderer and endpoint and differ in the header.
 */
import { useNavigation } from '@react-navigation/native';
import type { ListRenderItem } from '@shopify/flash-list';

import type { AppNavigation } from '@/frame/navigation/routes';

import { Column } from '../layout/Column';
import { OffsetList } from '../lists/OffsetList';
import { Topbar } from '../topbar/Topbar';
import { SamplePost } from './SamplePost';
import type { SamplePostRecord } from './samplePosts';

const renderPost: ListRenderItem<SamplePostRecord> = ({ item }) => <SamplePost {...item} />;
/**
 * Shared by both screens, so a change here keeps them comparable.
 */
const posts = { endpointData: 'posts', fetchEndpoint: 'posts', renderItem: renderPost };

/** A thousand posts that the list reads page by page. */
export function LongOffsetList() {
  return (
    <Column background="primary">
      <OffsetList {...posts} />
    </Column>
  );
}

/** The same under a bar that slides away. */
export function LongStickyList() {
  const navigation = useNavigation<AppNavigation>();
  // The bar is handed over as the list header and not placed above the list, since the list has to
  // move it while scrolling.
  return (
    <Column background="primary">
      <OffsetList {...posts} header={<Topbar navigation={navigation} />} sticky />
    </Column>
  );
}
