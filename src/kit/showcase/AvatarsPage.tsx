/*
 * Renders a static page of samples for avatars and for the round, scaling and line-shaped
 * pressables, each group under a named Specimen. The avatars share one picture, and the variants
 * come from the two lists of names or are written out in place. The page keeps no state, and
 * presses have no effect on it.
 */
import { Avatar } from '../avatar/Avatar';
import { IconButtonCircle } from '../buttons/IconButtonCircle';
import { PressableLine } from '../buttons/PressableLine';
import { PressableScale } from '../buttons/PressableScale';
import { SmallCircleButton } from '../buttons/SmallCircleButton';
import { Row } from '../layout/Row';
import { B1 } from '../typography/texts';
import { picture } from './picture';
import { Specimen } from './Specimen';

/**
 * The const assertion keeps the literal names, where a plain array would widen to string. Each
 * name also serves as a React key, so a list must not hold one twice.
 */
const SIZES = ['nano', 'micro', 'tiny', 'small', 'medium', 'large'] as const;
const BORDERS = ['active', 'solid', 'white', 'primary', 'transparent'] as const;
/**
 * Gives the pressable samples a handler to call without changing anything.
 */
const ignorePress = () => undefined;

/**
 * The size row varies only the size and the border row only the border, so a difference within a
 * row comes from that one prop. The last avatar gets no props at all and shows the fallback
 * without a picture.
 */
export function AvatarsPage() {
  return (
    <>
      <Specimen name="Avatar sizes">
        <Row align="centerStart" containerStyle={{ gap: 8 }}>
          {SIZES.map((size) => (
            <Avatar key={size} size={size} source={picture} />
          ))}
        </Row>
      </Specimen>
      <Specimen name="Borders">
        <Row align="centerStart" containerStyle={{ gap: 8 }}>
          {BORDERS.map((border) => (
            <Avatar key={border} border={border} source={picture} />
          ))}
        </Row>
      </Specimen>
      <Specimen name="With a menu, with a second picture, without a picture">
        <Row align="centerStart" containerStyle={{ gap: 24 }}>
          <Avatar accessibilityLabel="Account" icon onPress={ignorePress} source={picture} />
          <Avatar source={picture} subAvatarSource={picture} />
          <Avatar />
        </Row>
      </Specimen>
      <Specimen name="PressableScale">
        <PressableScale onPress={ignorePress}>
          <B1>Hold me</B1>
        </PressableScale>
      </Specimen>
      <Specimen name="PressableLine">
        <PressableLine onPress={ignorePress}>
          <B1 vertical="M">A line across the screen</B1>
        </PressableLine>
      </Specimen>
      <Specimen name="SmallCircleButton">
        <Row align="centerStart">
          <SmallCircleButton
            accessibilityLabel="More"
            name="dots-horizontal"
            onPress={ignorePress}
          />
          <SmallCircleButton
            accessibilityLabel="More"
            name="dots-horizontal"
            onPress={ignorePress}
            raised={false}
          />
        </Row>
      </Specimen>
      <Specimen name="IconButtonCircle">
        <Row>
          <IconButtonCircle name="email" onPress={ignorePress} title="E-mail" />
          <IconButtonCircle
            backgroundColor="#4C92A4"
            color="White"
            name="sms"
            onPress={ignorePress}
            title="Message"
          />
        </Row>
      </Specimen>
    </>
  );
}
