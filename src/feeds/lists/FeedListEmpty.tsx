import type { ReactElement, ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MText } from '@/kit/typography/MText';

import { ComponentsStyle } from './ComponentsStyle';

export interface FeedListEmptyProps {
  /** "Your newsfeed is empty" without it. */
  emptyMessage?: ReactNode;
  /** Stands there as long as `showPlaceholder` says so. */
  Placeholder?: ReactElement;
  showPlaceholder?: boolean;
}

/** In the place of the rows of a feed that has none. */
export function FeedListEmpty({ emptyMessage, Placeholder, showPlaceholder }: FeedListEmptyProps) {
  const { height } = useWindowDimensions();
  if (Placeholder && showPlaceholder) return Placeholder;
  const message = emptyMessage ?? serviceLocator.i18n.t('newsfeed.empty');
  if (typeof message !== 'string') return message;
  return (
    <View style={[ComponentsStyle.emptyComponentContainer, { height: height / 2 }]}>
      <MText style={ComponentsStyle.emptyComponentMessage}>{message}</MText>
    </View>
  );
}
