import { hairline } from './hairline';
import { Row, type RowProps } from './Row';

export interface HairlineRowProps extends RowProps {
  noBorder?: boolean;
}

/** A row above a thin line. A `containerStyle` takes the place of the line. */
export function HairlineRow({ noBorder, ...rowProps }: HairlineRowProps) {
  return <Row containerStyle={noBorder ? undefined : hairline.bottom} {...rowProps} />;
}
