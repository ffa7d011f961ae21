/*
 * Lists the feature flags from the loaded settings, one FeatureItem for each, under a field that
 * filters them by name. As an observer it draws again when observable settings change.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { H3 } from '@/kit/typography/texts';
import { FeatureItem } from './FeatureItem';

/** The feature flags that the network has set for the member. */
export const GrowthbookDev = observer(function GrowthbookDev() {
  const [filter, setFilter] = useState('');
  // Settings that are not loaded or have no flags give an empty list. The filter minds upper and
  // lower case, and an empty one lets every flag through.
  const flags = serviceLocator.config.getSettings()?.posthog?.feature_flags ?? {};
  return (
    <>
      <H3 bottom="M" horizontal="L" top="XL">
        Feature Flags
      </H3>
      <InputContainer onChangeText={setFilter} placeholder="Filter" value={filter} />
      {Object.entries(flags)
        .filter(([name]) => name.includes(filter))
        .reverse()
        .map(([name, value]) => (
          <FeatureItem key={name} name={name} value={value} />
        ))}
    </>
  );
});
