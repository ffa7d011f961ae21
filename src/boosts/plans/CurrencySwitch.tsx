/*
 * Draws a switch between dollars and tokens that holds no state of its own: the owner passes the
 * current choice in and changes it when told.
 */
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Switch } from '@/kit/controls/Switch';
import { Row } from '@/kit/layout/Row';
import { B1 } from '@/kit/typography/texts';

const { row } = StyleSheet.create({ row: { gap: 10 } });

interface CurrencySwitchProps {
  isTokens: boolean;
  /**
   * Carries no value, so the owner has to flip its own choice.
   */
  onChange: () => void;
}

/** Dollars, or tokens. */
export function CurrencySwitch({ isTokens, onChange }: CurrencySwitchProps) {
  return (
    <Row align="centerStart" containerStyle={row}>
      <B1>{serviceLocator.i18n.t('usd')}</B1>
      <Switch accessibilityLabel="Tokens" onChange={onChange} value={isTokens} />
      <B1>Tokens</B1>
    </Row>
  );
}
