import type { StyleProp, ViewStyle } from 'react-native';

import { number } from '@/foundation/text/number';
import { Row } from '@/kit/layout/Row';
import { B2 } from '@/kit/typography/texts';

interface VelmsTokensProps {
  value: number | string;
  /** Tokens by default; anything else stands for dollars. */
  currencyType?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** An amount with its unit. */
export function VelmsTokens({ value, currencyType = 'tokens', containerStyle }: VelmsTokensProps) {
  // An amount that the server has not sent must not take the whole screen with it.
  const amount = number(Number(value) || 0, 0, 2);
  return (
    <Row align="baseline" containerStyle={containerStyle}>
      {currencyType === 'tokens' ? (
        <B2 flat font="medium">
          {amount}{' '}
          <B2 color="secondary" flat font="medium">
            tokens
          </B2>
        </B2>
      ) : (
        <B2 font="medium">${amount}</B2>
      )}
    </Row>
  );
}
