import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { Icon } from '@/kit/icons/Icon';
import type { IconName } from '@/kit/icons/ICON_MAP';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { B1, H3 } from '@/kit/typography/texts';

export interface EmptyMessageProps {
  icon?: IconName;
  title: string;
  subtitle: string;
  /** Of the button, which only shows together with what it does. */
  buttonText?: string;
  onPress?: () => void;
}

/** In the place of a tab's content that the member has to do something for. */
export function EmptyMessage({
  icon = 'ignite',
  title,
  subtitle,
  buttonText,
  onPress,
}: EmptyMessageProps) {
  return (
    <Row space="L">
      <Icon color="PrimaryText" name={icon} right="M" size={24} />
      <Column flex>
        <H3 bottom="S">{title}</H3>
        <B1 bottom="L" color="secondary">
          {subtitle}
        </B1>
        {buttonText && onPress && (
          <LegacyButton centered={false} large primary onPress={onPress} text={buttonText} />
        )}
      </Column>
    </Row>
  );
}
