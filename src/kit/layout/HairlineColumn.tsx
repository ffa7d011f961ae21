import { Column, type ColumnProps } from './Column';
import { hairline } from './hairline';

export interface HairlineColumnProps extends ColumnProps {
  noBorder?: boolean;
}

/** A column above a thin line. A `containerStyle` takes the place of the line. */
export function HairlineColumn({ noBorder, ...columnProps }: HairlineColumnProps) {
  return <Column containerStyle={noBorder ? undefined : hairline.bottom} {...columnProps} />;
}
