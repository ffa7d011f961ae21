/*
 * Shows how the layout components place their children. Three small blocks are put into a tinted
 * box once for each alignment of Row and then of Column, which makes the differences visible side
 * by side. The last block depends on the orientation of the device.
 */
import { Column } from '../layout/Column';
import { HairlineRow } from '../layout/HairlineRow';
import { Item } from '../layout/Item';
import { Row } from '../layout/Row';
import { Spacer } from '../layout/Spacer';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { portrait, useOrientationStyles } from '../layout/useOrientationStyles';
import { B1, B2 } from '../typography/texts';
import { Specimen } from './Specimen';

/**
 * The box is at least 72 high and a block is 24, so a row has 48 to spare and its vertical
 * alignment can be seen.
 */
const styles = themedStyleSheet({
  box: ['bgTertiaryBackground', { minHeight: 72 }],
  block: ['bgLink', { width: 24, height: 24, borderRadius: 4 }],
});

/**
 * The last block has no gap on its right; a trailing one would push the group off centre and away
 * from the end.
 */
const Blocks = () => (
  <>
    <Spacer containerStyle={styles.block} right="XS" />
    <Spacer containerStyle={styles.block} right="XS" />
    <Spacer containerStyle={styles.block} />
  </>
);

export function LayoutPage() {
  // A hook, so it has to run on every render, ahead of the JSX. The block is 40 wide in portrait
  // and 120 in landscape.
  const oriented = useOrientationStyles({
    block: ['bgLink', { height: 24, width: portrait(40, 120) }],
  });
  // Without "as const" the names would widen to string and no longer fit the align prop. Names
  // such as centerBoth occur in both lists, which is fine for keys, as they need to differ within
  // one array.
  return (
    <>
      {(['centerBoth', 'centerStart', 'centerEnd', 'centerBetween', 'baseline'] as const).map(
        (align) => (
          <Specimen key={align} name={`Row, ${align}`}>
            <Row align={align} containerStyle={styles.box}>
              <Blocks />
            </Row>
          </Specimen>
        ),
      )}
      {(['centerBoth', 'centerStart', 'centerEnd'] as const).map((align) => (
        <Specimen key={align} name={`Column, ${align}`}>
          <Column align={align} containerStyle={styles.box}>
            <Blocks />
          </Column>
        </Specimen>
      ))}
      <Specimen name="Item">
        <Item>
          <B1>Notifications</B1>
          <B2 color="secondary">On</B2>
        </Item>
        <Item noBorder>
          <B1>Without a line below</B1>
        </Item>
      </Specimen>
      <Specimen name="HairlineRow">
        <HairlineRow vertical="S">
          <B1>A row above a thin line</B1>
        </HairlineRow>
      </Specimen>
      <Specimen name="Wide only in landscape">
        <Spacer containerStyle={oriented.block} />
      </Specimen>
    </>
  );
}
