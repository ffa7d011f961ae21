import { Icon } from '../icons/Icon';
import { Row } from '../layout/Row';
import { B2 } from '../typography/texts';

/** Tells that somebody has paid for the channel or group to be shown. */
export function BoostedLabel({ children }: { children: string }) {
  return (
    <Row align="centerStart" top="XS">
      <Icon color="Link" name="boost" right="XS" size="tiny" />
      <B2 color="link">{children}</B2>
    </Row>
  );
}
