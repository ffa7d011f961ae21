import { observer } from 'mobx-react-lite';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { TranslationKey } from '@/foundation/i18n/TranslationKey';
import type { IconName } from '@/kit/icons/ICON_MAP';
import { useCurrentUser } from '@/network/sessions/useCurrentUser';
import type { SignedInUser } from '@/network/sessions/userStore';

import { BaseNotice } from './BaseNotice';

interface Notice {
  iconName?: IconName;
  title: TranslationKey;
  description: TranslationKey;
  btnText: TranslationKey;
  onPress: (member: SignedInUser) => unknown;
  /** False once the member has done what it asks for, even if the server does not know yet. */
  isDue?: (member: SignedInUser) => boolean;
  /** Shows wherever the feed has it: the server does not list it, and it cannot be closed for long. */
  isForced?: boolean;
}

interface NoticeProps {
  /** The key of the notice. */
  name: string;
  /** In place of what the notice does by itself. */
  onPress?: () => unknown;
}

/** Makes the card of a notice, which shows as long as the notice applies to the member. */
export const createNotice = ({
  iconName = 'info-outline',
  title,
  description,
  btnText,
  onPress,
  isDue,
  isForced,
}: Notice) =>
  observer(function NoticeCard({ name, onPress: press }: NoticeProps) {
    const member = useCurrentUser();
    const { i18n } = serviceLocator;
    const applies = isForced || serviceLocator.resolve('inFeedNotices').visible(name);
    if (!member || !applies || isDue?.(member) === false) return null;

    return (
      <BaseNotice
        btnText={i18n.t(btnText)}
        description={i18n.t(description, { TENANT })}
        iconName={iconName}
        name={name}
        onPress={press ?? (() => onPress(member))}
        title={i18n.t(title, { name: member.name })}
      />
    );
  });
