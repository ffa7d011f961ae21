import { Column } from '../layout/Column';
import { Row } from '../layout/Row';
import { Placeholder } from '../status/Placeholder';

/** In the place of a channel's row that is still loading. */
export const ChannelListItemPlaceholder = () => (
  <Row align="centerStart" space="M">
    <Placeholder height={40} radius="round" width={40} />
    <Column left="M">
      <Placeholder bottom="XS" height={15} width={140} />
      <Placeholder height={13} width={90} />
    </Column>
  </Row>
);
