import type { ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { Button } from '@/kit/buttons/Button';

/** Windows from here on are a tablet's, in points. */
const TABLET_WIDTH = 600;

const styles = StyleSheet.create({
  phone: { alignSelf: 'stretch' },
  tablet: { alignSelf: 'center', width: '45%' },
});

/** A button below the fields of a form: as wide as a phone, less than half as wide as a tablet. */
export function FormButton(props: Omit<ComponentProps<typeof Button>, 'containerStyle'>) {
  const { width } = useWindowDimensions();
  return <Button {...props} containerStyle={width < TABLET_WIDTH ? styles.phone : styles.tablet} />;
}
