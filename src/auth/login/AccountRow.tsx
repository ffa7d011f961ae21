/*
 * Shows the picture of the member it is given beside their name and username. It holds no state
 * and loads nothing itself.
 */
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import type { UserModel } from '@/models/entities/UserModel';
import { Image } from '@/platform/Image';

/**
 * The radius is half of the 40 by 40 picture, which makes it a circle.
 */
const styles = themedStyleSheet({
  picture: ['bgTertiaryBackground', { width: 40, height: 40, borderRadius: 20 }],
  name: ['bold', 'fontXL'],
  username: ['colorSecondaryText'],
});

/** Whose password is asked for. */
export function AccountRow({ member }: { member: UserModel }) {
  // Both texts keep to one line, so a long name can't make the row taller.
  return (
    <Row align="centerStart" space="L">
      <Image source={member.getAvatarSource('medium')} style={styles.picture} />
      <Column flex left="M">
        <MText numberOfLines={1} style={styles.name}>
          {member.name}
        </MText>
        <MText numberOfLines={1} style={styles.username}>
          @{member.username}
        </MText>
      </Column>
    </Row>
  );
}
