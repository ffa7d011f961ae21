import type { StackNavigationOptions } from '@react-navigation/stack';
import { type ComponentProps, useCallback, useLayoutEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

import { IS_IOS } from '@/foundation/config/constants';
import { ClearEdgesContext } from '@/kit/screens/ClearEdgesContext';
import { ScrolledContext } from '@/kit/screens/ScrolledContext';
import { Card } from './Card';

const TOP = ['top'] as const;
const NONE = [] as const;

interface RootCardProps extends ComponentProps<typeof Card> {
  options: StackNavigationOptions;
  navigation: { setOptions(options: StackNavigationOptions): void };
}

/** The `screenLayout` of the stack whose cards a swipe closes. */
export const drawRootCard = (props: RootCardProps) => <RootCard {...props} />;

/** On phones whoever scrolls back up would otherwise drag the card away. */
function RootCard({ options, navigation, ...cardProps }: RootCardProps) {
  const [closesBySwipe] = useState(options.gestureEnabled);
  const onScrolled = useCallback(
    (isScrolled: boolean) => navigation.setOptions({ gestureEnabled: !isScrolled }),
    [navigation],
  );
  // A field below would keep its keyboard over the card, where nothing closes it. One of the card's own comes later.
  useLayoutEffect(() => {
    if (Platform.OS !== 'web') Keyboard.dismiss();
  }, []);
  const isBelowStatusBar = IS_IOS && options.presentation === 'modal';
  return (
    <ScrolledContext value={closesBySwipe ? onScrolled : undefined}>
      <ClearEdgesContext value={isBelowStatusBar ? TOP : NONE}>
        <Card {...cardProps} />
      </ClearEdgesContext>
    </ScrolledContext>
  );
}
