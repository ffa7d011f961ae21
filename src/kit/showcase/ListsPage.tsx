/*
 * Shows OffsetList in each stage of its life: filled, waiting, empty and failed. The blocks share
 * a renderer and a data key, and the endpoint name picks the case. Short lists sit in frames on
 * this page, while the long ones have routes of their own, opened with the buttons at the top.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import type { ListRenderItem } from '@shopify/flash-list';
import type { ReactNode } from 'react';

import { Button } from '../buttons/Button';
import { Column } from '../layout/Column';
import { Row } from '../layout/Row';
import { Spacer } from '../layout/Spacer';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { OffsetList } from '../lists/OffsetList';
import { ActivityIndicator } from '../status/ActivityIndicator';
import { Empty } from '../status/Empty';
import { Placeholder } from '../status/Placeholder';
import { B1 } from '../typography/texts';
import { SamplePost } from './SamplePost';
import type { SamplePostRecord } from './samplePosts';
import { Specimen } from './Specimen';

/**
 * The list scrolls and recycles its rows within a bounded height. Without the 260 it would have no
 * limit of its own inside the page, and overflow hidden cuts off what slides past the border.
 */
const styles = themedStyleSheet({
  frame: ['border', 'bcolorPrimaryBorder', { height: 260, overflow: 'hidden' }],
});

/**
 * The record is spread into props, so its field names have to match those of SamplePost. Defined
 * outside the component to stay the same function between renders.
 */
const renderPost: ListRenderItem<SamplePostRecord> = ({ item }) => <SamplePost {...item} />;
/**
 * Imitates the head of a post, a round picture beside a line of text. The waiting block asks for
 * three of these.
 */
const renderPlaceholder = () => (
  <Row align="centerStart" space="L">
    <Placeholder height={40} radius="round" width={40} />
    <Spacer left="M">
      <Placeholder height={14} width={160} />
    </Spacer>
  </Row>
);

/**
 * Bounds and outlines a list so that several fit on one page.
 */
const Frame = ({ children }: { children: ReactNode }) => (
  <Spacer containerStyle={styles.frame}>{children}</Spacer>
);

/**
 * Built once at module load, as it depends on nothing from the page.
 */
const header = (
  <Column background="secondary">
    <B1 horizontal="L" vertical="M">
      The header slides away
    </B1>
  </Column>
);

export function ListsPage() {
  // ParamListBase accepts any route name, so the compiler does not check the two names below. They
  // have to match the names under which the long lists are registered.
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  // The props common to all the lists; each block adds its own fetchEndpoint after the spread.
  const list = { endpointData: 'posts', renderItem: renderPost };
  // The waiting endpoint is used twice, once with three placeholder rows and once without, to show
  // both ways of bridging the time before the first reply.
  return (
    <>
      <Specimen name="Long lists">
        <Row>
          <Button onPress={() => navigation.navigate('LongOffsetList')} right="M">
            OffsetList
          </Button>
          <Button onPress={() => navigation.navigate('LongStickyList')}>StickyListWrapper</Button>
        </Row>
      </Specimen>
      <Specimen name="OffsetList, sticky">
        <Frame>
          <OffsetList {...list} fetchEndpoint="posts" header={header} sticky />
        </Frame>
      </Specimen>
      <Specimen name="OffsetList, waiting for the first reply">
        <Frame>
          <OffsetList
            {...list}
            fetchEndpoint="waiting"
            placeholderCount={3}
            renderPlaceholder={renderPlaceholder}
          />
        </Frame>
        <Frame>
          <OffsetList {...list} fetchEndpoint="waiting" />
        </Frame>
      </Specimen>
      <Specimen name="OffsetList, empty">
        <Frame>
          <OffsetList {...list} ListEmptyComponent={Empty} fetchEndpoint="empty" />
        </Frame>
      </Specimen>
      <Specimen name="OffsetList, failed">
        <Frame>
          <OffsetList {...list} fetchEndpoint="failing" />
        </Frame>
      </Specimen>
      <Specimen name="ActivityIndicator">
        <ActivityIndicator />
      </Specimen>
    </>
  );
}
