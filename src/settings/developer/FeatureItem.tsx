/*
 * Shows one feature flag with its value, and opens a selector to mark it as on, off or none. The
 * mark lives in this row's state alone: it colours the value and is preselected when the selector
 * opens again, but the value shown stays the one passed in. It is lost when the row goes away, for
 * instance when the filter hides it.
 */
import { useState } from 'react';

import { MPressable } from '@/kit/buttons/MPressable';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Row } from '@/kit/layout/Row';
import { SelectorV2 } from '@/kit/sheets/SelectorV2';
import { B2 } from '@/kit/typography/texts';
import type { FlagValue } from '@/network/config/featureFlags';

/** Marks a flag for whoever looks at it here. The app itself goes on with what the network has set. */
const OPTIONS = [
  { key: 'on', value: true, text: 'On' },
  { key: 'off', value: false, text: 'Off' },
  { key: 'none', value: undefined, text: 'None (Feature)' },
];

/**
 * Both the chip and the name may shrink, so a long flag name leaves room for the value.
 */
const styles = themedStyleSheet({
  chip: ['bgTertiaryBackground', { borderRadius: 12, flexShrink: 1, marginRight: 8 }],
  name: [{ flexShrink: 1 }],
});

export function FeatureItem({ name, value }: { name: string; value: FlagValue }) {
  // Undefined means no mark, and it is also the value of the "none" option, so a fresh row opens
  // the selector with that option chosen.
  const [forced, setForced] = useState<boolean>();
  return (
    <Row align="centerBetween" horizontal="L" top="M">
      <Row containerStyle={styles.chip}>
        <B2 containerStyle={styles.name} horizontal="M" vertical="XS">
          {name}
        </B2>
      </Row>
      <SelectorV2
        data={OPTIONS}
        keyExtractor={({ key }) => key}
        onItemSelect={(option) => setForced(option.value)}
        title={name}
        valueExtractor={({ text }) => text}
      >
        {(show) => (
          <MPressable
            accessibilityLabel={`${name}: ${JSON.stringify(value)}`}
            onPress={() => show(OPTIONS.find((option) => option.value === forced)?.key)}
          >
            <B2 color={forced === undefined ? 'secondary' : 'link'}>{JSON.stringify(value)}</B2>
          </MPressable>
        )}
      </SelectorV2>
    </Row>
  );
}
