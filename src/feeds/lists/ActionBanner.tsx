import { observer } from 'mobx-react-lite';
import { type ReactElement } from 'react';
import { Pressable, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { shieldApp } from '@/kit/buttons/AppShield';
import { Button } from '@/kit/buttons/Button';
import { IconButton } from '@/kit/icons/IconButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Typography } from '@/kit/typography/Typography';
import type { TextType } from '@/kit/typography/TypographyComponent';
import { useLegacyStores } from '@/models/stores/getStores';

const styles = themedStyleSheet({
  row: [
    'borderTopHair',
    'borderBottomHair',
    'bcolorLink',
    'paddingHorizontal4x',
    'paddingVertical2x',
    { flexDirection: 'row', alignItems: 'center' },
  ],
  text: ['flexContainer', 'paddingRight2x'],
});

export interface ActionBannerProps {
  text: string | ReactElement;
  /** Of the text. */
  typography?: TextType;
  /** Pressing the banner itself. */
  onPress?: () => void;
  /** On a button at the end of the row. */
  actionText?: string;
  onAction?: () => unknown;
  /** Counts the presses of the button under this name. */
  actionIdentifier?: string;
  /** Lets the member close the banner, for a while, under this name. */
  dismissIdentifier?: string;
}

/** A line above a feed with something to do. */
export const ActionBanner = observer(function ActionBanner({
  text,
  typography,
  onPress,
  actionText,
  onAction,
  actionIdentifier,
  dismissIdentifier,
}: ActionBannerProps) {
  const { dismissal } = useLegacyStores();
  if (dismissIdentifier && dismissal.isDismissed(dismissIdentifier)) return null;

  const act = () => {
    if (actionIdentifier) serviceLocator.resolve('analytics').trackClick(actionIdentifier);
    return onAction?.();
  };
  const content = (
    <>
      <View style={styles.text}>
        {typeof text === 'string' ? (
          <Typography font="medium" type={typography}>
            {text}
          </Typography>
        ) : (
          text
        )}
      </View>
      {actionText && (
        <Button mode="solid" onPress={act} size="small" type="action">
          {actionText}
        </Button>
      )}
      {dismissIdentifier && (
        <IconButton
          accessibilityLabel={serviceLocator.i18n.t('close')}
          left="S"
          name="close"
          onPress={() => {
            shieldApp();
            dismissal.dismiss(dismissIdentifier);
          }}
        />
      )}
    </>
  );
  // In a row that was only disabled, its buttons would count as disabled too.
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable accessibilityRole="none" accessible={false} onPress={onPress} style={styles.row}>
      {content}
    </Pressable>
  );
});
