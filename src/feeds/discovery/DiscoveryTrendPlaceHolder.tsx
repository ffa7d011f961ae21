/*
 * Draws grey shapes laid out like the loaded trends: a large picture with text below, then three
 * rows with a thumbnail at the side, 100 by 100 as in the real rows.
 */
import { Divider } from '@/kit/controls/Divider';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { Placeholder } from '@/kit/status/Placeholder';

/** In the place of trends that are still loading. */
export const DiscoveryTrendPlaceHolder = () => (
  <>
    <Placeholder height={280} radius="square" width="100%" />
    <Column space="L">
      <Story />
    </Column>
    <Divider />
    {[1, 2, 3].map((row) => (
      <Row key={row} align="centerStart" space="L">
        <Column flex>
          <Story />
        </Column>
        <Placeholder height={100} radius="square" width={100} />
      </Row>
    ))}
  </>
);

/**
 * The longer bar stands for the title, the shorter one for the details below it.
 */
const Story = () => (
  <>
    <Placeholder bottom="S" height={16} radius={2} width="70%" />
    <Placeholder height={16} radius={2} width="30%" />
  </>
);
