/*
 * Shows the kit's loading, error, empty and fading states on one page, with fixed content instead
 * of real requests. A single piece of state, the number of visible lines, feeds the height
 * animation; the other specimens take constant props, and their handlers do nothing.
 */
import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Button } from '../buttons/Button';
import { Column } from '../layout/Column';
import { Row } from '../layout/Row';
import { Spacer } from '../layout/Spacer';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { AnimatedHeight } from '../status/AnimatedHeight';
import { Delayed } from '../status/Delayed';
import { DotSpinner } from '../status/DotSpinner';
import { Empty } from '../status/Empty';
import { ErrorLoading } from '../status/ErrorLoading';
import { FadeView } from '../status/FadeView';
import { Placeholder } from '../status/Placeholder';
import { B1 } from '../typography/texts';
import { Specimen } from './Specimen';

/**
 * The panel lies over the right end of its parent, 120 points wide. Its content starts 60 points
 * in, which matches the fadeLength of 60 used with it: the left fade turns opaque halfway, at 30
 * points, and stays so until the content's own background takes over at 60. Change the margin and
 * the fade length together, or a gap or an overlap appears between them.
 */
const styles = themedStyleSheet({
  panel: [{ position: 'absolute', top: 0, right: 0, bottom: 0, width: 120 }],
  panelContent: ['bgPrimaryBackground', { flex: 1, marginLeft: 60 }],
});

/**
 * The texts double as React keys, so they must differ from each other.
 */
const LINES = ['One line', 'Another line', 'The last line'];

export function StatusPage() {
  // Cycles through 1, 2, 3 and back to 1: with three lines, (1 % 3) + 1 is 2, (2 % 3) + 1 is 3 and
  // (3 % 3) + 1 is 1. It never reaches 0, and the step from 3 to 1 shows the shrinking as well as
  // the growing.
  const [lineCount, setLineCount] = useState(1);
  return (
    <>
      <Specimen name="Placeholder: a post that is loading">
        <Row align="centerStart" bottom="M">
          <Placeholder height={40} radius="round" width={40} />
          <Column flex left="M">
            <Placeholder bottom="S" height={14} width="50%" />
            <Placeholder height={13} width="30%" />
          </Column>
        </Row>
        <Placeholder height={180} radius="square" width="100%" />
      </Specimen>
      <Specimen name="DotSpinner">
        <DotSpinner color={serviceLocator.styles.getColor('PrimaryText')} />
      </Specimen>
      <Specimen name="ErrorLoading">
        <ErrorLoading message="Can't load the feed" tryAgain={() => undefined} />
      </Specimen>
      <Specimen name="Empty">
        <Empty subtitle="Follow somebody and their posts will be here">
          <Button type="action">Find people</Button>
        </Empty>
      </Specimen>
      <Specimen name="AnimatedHeight">
        <AnimatedHeight>
          {LINES.slice(0, lineCount).map((line) => (
            <B1 key={line}>{line}</B1>
          ))}
        </AnimatedHeight>
        <Button
          align="start"
          onPress={() => setLineCount((lineCount % LINES.length) + 1)}
          size="small"
        >
          One more
        </Button>
      </Specimen>
      <Specimen name="FadeView: a list that goes on below; a panel with a soft left edge">
        <FadeView fadeLength={40} fades={['bottom']}>
          {LINES.map((line) => (
            <B1 key={line}>{line}</B1>
          ))}
        </FadeView>
        <Spacer top="M">
          <B1 numberOfLines={1}>Tabs that go on and on until they reach the panel at the end</B1>
          <FadeView fadeLength={60} fades={['left']} style={styles.panel}>
            <Spacer containerStyle={styles.panelContent} />
          </FadeView>
        </Spacer>
      </Specimen>
      <Specimen name="Delayed">
        <Delayed>
          <B1>Here after a moment</B1>
        </Delayed>
      </Specimen>
    </>
  );
}
