import { hairline } from './hairline';
import { Spacer, type SpacerProps } from './Spacer';

export interface HairlineSpacerProps extends SpacerProps {
  noBorder?: boolean;
}

/** A spacer above a thin line. A `containerStyle` takes the place of the line. */
export function HairlineSpacer({ noBorder, ...spacerProps }: HairlineSpacerProps) {
  return <Spacer containerStyle={noBorder ? undefined : hairline.bottom} {...spacerProps} />;
}
