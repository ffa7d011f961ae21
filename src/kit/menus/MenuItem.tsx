import type { ImageSource } from 'expo-image';
import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ColorName } from '@/foundation/styles/colorTables';
import { FONT_FAMILY, FONT_SIZES, UNIT } from '@/foundation/styles/tokens';
import { Image } from '@/platform/Image';

import { MPressable, type MPressableProps } from '../buttons/MPressable';
import { Icon, type IconProps } from '../icons/Icon';
import type { IconName } from '../icons/ICON_MAP';
import { Column } from '../layout/Column';
import { Row } from '../layout/Row';
import { Spacer } from '../layout/Spacer';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';
import { B2 } from '../typography/texts';
import type { TextColor } from '../typography/TypographyComponent';

type MenuIcon = IconName | ReactElement;

export interface MenuItemProps extends Omit<MPressableProps, 'children' | 'style'> {
  /** A text, or an element in its place. */
  title: string | ReactElement;
  titleStyle?: StyleProp<TextStyle>;
  subtitle?: string;
  /** A short text at the end of the title's line. */
  label?: string;
  /** Stands under the subtitle. */
  children?: ReactNode;
  /** At the right end; a chevron by default on a row that can be pressed. */
  icon?: MenuIcon;
  /** Of the icons that are given by name. */
  iconSize?: IconProps['size'];
  iconColor?: ColorName;
  leftIcon?: MenuIcon;
  avatar?: ImageSource;
  avatarSize?: number;
  /** Aligns avatar and icon with the top of the row. */
  alignTop?: boolean;
  /** Puts the icon before the texts. */
  reversedIcon?: boolean;
  noIcon?: boolean;
  borderless?: boolean;
  /** For the rows after the first of a list. */
  noBorderTop?: boolean;
  /** Lets the title take several lines. */
  multiLine?: boolean;
  /** The icon at the right end is a button of its own, which takes the room that it needs. */
  isRightIconButton?: boolean;
  containerItemStyle?: StyleProp<ViewStyle>;
  /** For the title and the chevron. */
  primaryColor?: ColorName;
  secondaryColor?: TextColor;
}

/** Leaves at least half of the row to the texts. */
const rightButton = { marginLeft: UNIT.M, maxWidth: '50%' } as const;

const styles = themedStyleSheet({
  row: ['rowJustifyStart', 'alignCenter', 'padding4x', { minHeight: 44 }],
  border: ['borderTopHair', 'borderBottomHair', 'bcolorPrimaryBorder'],
  noBorderTop: [{ borderTopWidth: 0 }],
  avatar: ['bgTertiaryBackground'],
  alignTop: ['alignSelfStart'],
  title: [{ flexShrink: 1, fontFamily: FONT_FAMILY.medium, fontSize: FONT_SIZES.M }],
  // Leaves the title the room of a word.
  label: [{ maxWidth: '75%' }],
  rightIcon: [{ position: 'absolute', top: 0, bottom: 0, right: 15, justifyContent: 'center' }],
  rightIconTop: [{ position: 'absolute', top: UNIT.L, right: 15 }],
  rightButton: [rightButton],
  rightButtonTop: ['alignSelfStart', rightButton],
});

/** A row of a settings list: texts, and what stands at both their sides. */
export function MenuItem({
  title,
  titleStyle,
  subtitle,
  label,
  children,
  icon,
  iconSize,
  iconColor,
  leftIcon,
  avatar,
  avatarSize = 40,
  alignTop,
  reversedIcon,
  noIcon,
  borderless,
  noBorderTop,
  multiLine,
  isRightIconButton,
  containerItemStyle,
  primaryColor,
  secondaryColor = 'secondary',
  ...pressableProps
}: MenuItemProps) {
  const { onPress } = pressableProps;
  const drawIcon = (given?: MenuIcon) =>
    typeof given === 'string' ? <Icon color={iconColor} name={given} size={iconSize} /> : given;

  const chevron = onPress && <Icon color={primaryColor} name="chevron-right" size={iconSize} />;
  const endIcon = noIcon ? undefined : (drawIcon(icon) ?? chevron);
  const isIconAtEnd = Boolean(endIcon && !reversedIcon);

  return (
    <MPressable
      {...pressableProps}
      style={[
        styles.row,
        !borderless && styles.border,
        noBorderTop && styles.noBorderTop,
        containerItemStyle,
      ]}
    >
      {avatar && (
        <Spacer containerStyle={alignTop && styles.alignTop} right="L">
          <Image
            // In a list, the row may have been another's before.
            recyclingKey={avatar.uri}
            source={avatar}
            style={[
              styles.avatar,
              { width: avatarSize, height: avatarSize, borderRadius: avatarSize / 2 },
            ]}
          />
        </Spacer>
      )}
      {leftIcon && <Spacer right="L">{drawIcon(leftIcon)}</Spacer>}
      {endIcon && reversedIcon && <Spacer right="L">{endIcon}</Spacer>}
      <Column flex right={isIconAtEnd && !isRightIconButton ? 'L2' : undefined}>
        <Row align="centerBetween">
          {typeof title === 'string' ? (
            <MText
              numberOfLines={multiLine ? undefined : 1}
              style={[
                styles.title,
                titleStyle,
                primaryColor && { color: serviceLocator.styles.getColor(primaryColor) },
              ]}
            >
              {title}
            </MText>
          ) : (
            title
          )}
          {label ? (
            <B2
              color="secondary"
              containerStyle={styles.label}
              left="S"
              numberOfLines={1}
              right={isIconAtEnd ? 'M' : undefined}
            >
              {label}
            </B2>
          ) : null}
        </Row>
        {subtitle ? (
          <B2 color={secondaryColor} testID={`subtitle-${subtitle}`}>
            {subtitle}
          </B2>
        ) : null}
        {children}
      </Column>
      {isIconAtEnd && (
        <View
          style={styles[`right${isRightIconButton ? 'Button' : 'Icon'}${alignTop ? 'Top' : ''}`]}
        >
          {endIcon}
        </View>
      )}
    </MPressable>
  );
}
