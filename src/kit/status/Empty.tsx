/*
 * Centres a picture, a title, an optional subtitle and any children in a column, using themed
 * styles for the text and container.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Image } from '@/platform/Image';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';
import emptyFeed from './emptyFeed.svg';

const styles = themedStyleSheet({
  container: ['centered', 'paddingTop7x', 'paddingBottom20x', 'paddingHorizontal'],
  title: ['fontXXL', 'fontBold', 'paddingBottom', 'paddingTop6x', 'textCenter'],
  subtitle: ['colorSecondaryText', 'fontL', 'paddingBottom6x', 'paddingTop2x', 'textCenter'],
});

/**
 * The picture's size does not depend on the theme, so a plain style sheet is enough.
 */
const { image } = StyleSheet.create({ image: { width: 176, height: 122 } });

export interface EmptyProps {
  /** "Nothing to see here" by default; an empty text shows none. */
  title?: string;
  subtitle?: string;
  children?: ReactNode;
}

/** In the place of a list or result that holds nothing. */
export function Empty({
  title = serviceLocator.i18n.t('nothingToSee'),
  subtitle,
  children,
}: EmptyProps) {
  // The explicit null keeps an empty title or subtitle from landing as a bare string in the View,
  // where React Native wants text inside a Text.
  return (
    <View style={styles.container}>
      <Image source={emptyFeed} style={image} />
      {title ? <MText style={styles.title}>{title}</MText> : null}
      {subtitle ? <MText style={styles.subtitle}>{subtitle}</MText> : null}
      {children}
    </View>
  );
}
