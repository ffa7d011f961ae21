import { NavigationRouteContext, useNavigation } from '@react-navigation/native';
import { type ReactNode, useContext, useState } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { STEP, UNIT } from '@/foundation/styles/tokens';

import type { IconName } from '../icons/ICON_MAP';
import { IconButton } from '../icons/IconButton';
import { Row, type RowProps } from '../layout/Row';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { Typography } from '../typography/Typography';
import type { TextType } from '../typography/TypographyComponent';

/** What a title in the middle keeps clear of the buttons at both sides. */
const SMALLEST_INSET = 11 * STEP;

// The title and the buttons lie over each other: only they themselves take touches.
const passive = { pointerEvents: 'box-none' } as const;

const styles = themedStyleSheet({
  plain: [{ zIndex: 1 }],
  border: ['bcolorPrimaryBorder', 'borderBottom1x', { minHeight: 55, zIndex: 1 }],
  shadow: ['bgPrimaryBackground', { boxShadow: '0 2px 1px rgba(0, 0, 0, 0.25)', zIndex: 1000 }],
  centeredTitle: ['absoluteFill', 'centered', { minHeight: 55 }, passive],
  row: [passive],
  left: ['rowJustifyStart', 'alignCenter', 'flexContainer', passive],
  title: ['flexContainer'],
});

export interface ScreenHeaderProps extends Omit<RowProps, 'children'> {
  title?: string;
  titleType?: TextType;
  /** In the middle of the header instead of after the back button. */
  centerTitle?: boolean;
  onTitlePress?: () => void;
  /** Shows the back button, unless the screen is a section in the drawer of a tablet. */
  back?: boolean;
  backIcon?: IconName;
  /** Goes back in the navigator around the screen by default. */
  onBack?: () => void;
  /** Stands after the back button. */
  leftComponent?: ReactNode;
  /** Stands at the right: the screen's own buttons. */
  extra?: ReactNode;
  border?: boolean;
  /** Counts only without `border`. */
  shadow?: boolean;
}

/** The title row of a screen, with its back button and its actions. The other props go to the row. */
export function ScreenHeader({
  title,
  titleType = 'H2',
  centerTitle,
  onTitlePress,
  back,
  backIcon = 'chevron-left',
  onBack,
  leftComponent,
  extra,
  border,
  shadow,
  ...rowProps
}: ScreenHeaderProps) {
  const navigation = useNavigation();
  const isSection = useIsSection();
  const [extraWidth, setExtraWidth] = useState(0);
  // Keeps the title in the middle, and clear of wide buttons at the right.
  const centeredInset = { paddingHorizontal: Math.max(SMALLEST_INSET, extraWidth + UNIT.XXL) };
  const titleProps = {
    accessibilityRole: 'header',
    font: 'bold',
    // It is large to begin with, and on its one line there is no more room.
    maxFontSizeMultiplier: 1.5,
    numberOfLines: 1,
    onPress: onTitlePress,
    type: titleType,
  } as const;

  return (
    <View style={border ? styles.border : shadow ? styles.shadow : styles.plain}>
      {title && centerTitle ? (
        <View style={[styles.centeredTitle, centeredInset]}>
          <Typography flat {...titleProps}>
            {title}
          </Typography>
        </View>
      ) : null}
      <Row align="centerBetween" containerStyle={styles.row} space="L" {...rowProps}>
        <View style={styles.left}>
          {back && !isSection && (
            <IconButton
              accessibilityLabel={serviceLocator.i18n.t(backIcon === 'close' ? 'close' : 'goback')}
              name={backIcon}
              onPress={onBack ?? navigation.goBack}
              right="S"
              size={33}
            />
          )}
          {leftComponent}
          {title && !centerTitle ? (
            <Typography style={styles.title} {...titleProps}>
              {title}
            </Typography>
          ) : null}
        </View>
        <View onLayout={({ nativeEvent }) => setExtraWidth(nativeEvent.layout.width)}>{extra}</View>
      </Row>
    </View>
  );
}

/** The drawer holds the screen, or the stack that begins with it: there is nothing below to go back to. */
function useIsSection(): boolean {
  const navigation = useNavigation();
  const route = useContext(NavigationRouteContext);
  const navigator = navigation.getState();
  if (navigator?.type === 'drawer') return true;
  const isFirst = navigator?.routes[0]?.key === route?.key;
  return isFirst && navigation.getParent()?.getState().type === 'drawer';
}
