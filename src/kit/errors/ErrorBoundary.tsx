import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';
import { FailureCatcher } from './FailureCatcher';

const styles = themedStyleSheet({
  container: ['columnAlignCenter'],
  message: ['fontM', 'textCenter', 'marginTop2x', 'colorSecondaryText'],
  hint: ['fontS', 'textCenter', 'marginTop2x', 'marginBottom2x', 'fontHairline'],
  smallHint: ['fontXS', 'textCenter', 'marginTop2x', 'marginBottom2x', 'fontHairline'],
});

export interface ErrorBoundaryProps {
  children?: ReactNode;
  /** The first line of what is shown instead; "Error displaying the content" without it. */
  message?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** Makes the second line smaller. */
  textSmall?: boolean;
  /** Shown instead of the two lines. */
  fallback?: ReactNode;
  /** What a list row shows, such as an entity's urn: one that gets another is drawn again. */
  recyclingKey?: unknown;
}

/** Keeps a piece of a screen that fails while it is drawn from taking the rest with it. */
export function ErrorBoundary({
  children,
  message,
  containerStyle,
  textSmall = false,
  fallback,
  recyclingKey,
}: ErrorBoundaryProps) {
  const { i18n } = serviceLocator;
  return (
    <FailureCatcher
      recyclingKey={recyclingKey}
      renderFailure={({ copy }) =>
        fallback ?? (
          <View style={[styles.container, containerStyle]}>
            <MText onPress={copy} style={styles.message}>
              {message || i18n.t('errorDisplaying')}
            </MText>
            <MText
              accessibilityRole="button"
              onPress={copy}
              style={textSmall ? styles.smallHint : styles.hint}
            >
              {i18n.t('tapCopyError')}
            </MText>
          </View>
        )
      }
    >
      {children}
    </FailureCatcher>
  );
}
