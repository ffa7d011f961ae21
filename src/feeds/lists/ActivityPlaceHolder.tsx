/*
 * Draws the outline of a post from placeholders of fixed size: a round picture with two lines
 * beside it, a wide block below, and on request two more lines. It reads no store and keeps no
 * state, so its look depends on `showText` alone.
 */
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { Placeholder } from '@/kit/status/Placeholder';

export interface ActivityPlaceHolderProps {
  /** Adds two lines of text under the picture. */
  showText?: boolean;
}

/** In the place of a post that is still loading. */
export function ActivityPlaceHolder({ showText = false }: ActivityPlaceHolderProps) {
  return (
    <Column bottom="L" top="M">
      <Row align="centerStart" bottom="M" horizontal="L">
        <Placeholder height={38} radius="round" right="S" width={38} />
        <Column>
          <Placeholder bottom="XS" height={17} width={140} />
          <Placeholder height={15} width={90} />
        </Column>
      </Row>
      <Placeholder height={290} radius="square" width="100%" />
      {showText && (
        <Column horizontal="L" top="M">
          <Placeholder bottom="XS" height={17} width={280} />
          <Placeholder height={15} width={240} />
        </Column>
      )}
    </Column>
  );
}
