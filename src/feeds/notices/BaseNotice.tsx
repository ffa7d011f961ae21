import { useState } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { shieldApp } from '@/kit/buttons/AppShield';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Icon } from '@/kit/icons/Icon';
import type { IconName } from '@/kit/icons/ICON_MAP';
import { IconButton } from '@/kit/icons/IconButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1, H3 } from '@/kit/typography/texts';

/** Of the icon at the left, and of the room that the buttons leave at the right. */
const SIDE = 60;

const styles = themedStyleSheet({
  card: [
    'alignSelfCenterMaxWidth',
    'bgPrimaryBackground',
    { flexDirection: 'row', paddingVertical: 20 },
  ],
  border: ['borderBottom', 'bcolorBaseBackground'],
  icon: [{ width: SIDE, alignItems: 'center' }],
  texts: [{ flex: 1 }],
  heading: [{ flexDirection: 'row', alignItems: 'flex-start' }],
  title: [{ flex: 1 }],
  buttons: [{ marginRight: SIDE }],
});

export interface BaseNoticeProps {
  /** The key of the notice, so that it stays closed once it was. */
  name?: string;
  title: string;
  description: string;
  iconName: IconName;
  btnText: string;
  /** Without it there is no button. */
  onPress?: () => unknown;
  btnSecondaryText?: string;
  onSecondaryPress?: () => unknown;
  /** Has a button that closes it. */
  dismissable?: boolean;
  onClose?: () => void;
  borderless?: boolean;
}

/** A card that asks the member to do something. */
export function BaseNotice({
  name,
  title,
  description,
  iconName,
  btnText,
  onPress,
  btnSecondaryText,
  onSecondaryPress,
  dismissable = true,
  onClose,
  borderless,
}: BaseNoticeProps) {
  const [isHidden, setHidden] = useState(false);
  const press = useSingleTap(() => onPress?.());
  const pressSecondary = useSingleTap(() => onSecondaryPress?.());
  if (isHidden) return null;

  const close = () => {
    // Whatever comes into its place is not meant by the second of two quick taps.
    shieldApp();
    if (name) {
      setHidden(true);
      serviceLocator.resolve('inFeedNotices').dismiss(name);
    }
    onClose?.();
  };

  return (
    <View style={[styles.card, !borderless && styles.border]}>
      <View style={styles.icon}>
        <Icon color="PrimaryText" name={iconName} size="medium" />
      </View>
      <View style={styles.texts}>
        <View style={styles.heading}>
          <H3 accessibilityRole="header" style={styles.title}>
            {title}
          </H3>
          {dismissable && (
            <IconButton
              accessibilityLabel={serviceLocator.i18n.t('close')}
              horizontal="M"
              name="close"
              onPress={close}
              size="medium"
            />
          )}
        </View>
        <B1 color="secondary" right="L" top="XS">
          {description}
        </B1>
        <View style={styles.buttons}>
          {onPress && (
            <Button fit onPress={press} spinner top="M" type="action">
              {btnText}
            </Button>
          )}
          {onSecondaryPress && (
            <Button mode="outline" onPress={pressSecondary} spinner top="M">
              {btnSecondaryText}
            </Button>
          )}
        </View>
      </View>
    </View>
  );
}
