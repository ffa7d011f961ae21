import { ActivityIndicator as Spinner, type ActivityIndicatorProps } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** The system's spinner in the theme's colour. */
export function ActivityIndicator(props: ActivityIndicatorProps) {
  return <Spinner color={serviceLocator.styles.getColor('SecondaryText')} {...props} />;
}
