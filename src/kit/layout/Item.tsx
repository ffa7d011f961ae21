import { StyleSheet } from 'react-native';

import { UNIT } from '@/foundation/styles/tokens';

import { hairline } from './hairline';
import { Row, type RowProps } from './Row';

const styles = StyleSheet.create({
  padding: { paddingVertical: UNIT.M, paddingHorizontal: UNIT.L },
});

export interface ItemProps extends RowProps {
  noPadding?: boolean;
  noBorder?: boolean;
}

/** A padded row of a list above a thin line. A `containerStyle` takes the place of both. */
export function Item({ noPadding, noBorder, ...rowProps }: ItemProps) {
  return (
    <Row
      align="centerBetween"
      containerStyle={[!noPadding && styles.padding, !noBorder && hairline.bottom]}
      {...rowProps}
    />
  );
}
