/*
 * Marks a post as safe or with one or more reasons why it is not. Each tap goes through one
 * function, which either toggles the value in the compose store or refuses it with a notification.
 * The marks come from the store's list, where an empty list means safe.
 */
import { observer } from 'mobx-react-lite';

import { IS_FROM_STORE } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { MenuSubtitle } from '@/kit/menus/MenuSubtitle';
import { B1 } from '@/kit/typography/texts';

import { useComposeContext } from '../store/ComposeContext';
import { PosterScreen } from './PosterScreen';

const SAFE = 0;
/**
 * Each number is both the value stored and the end of its translation key: 3 is titled by nsfw.3.
 */
const REASONS = [1, 2, 3, 4, 5, 6] as const;

/** For what reasons the post is not for everybody's eyes. */
export const NsfwSelector = observer(function NsfwSelector() {
  const { i18n } = serviceLocator;
  const store = useComposeContext();
  const nsfw = store?.nsfw ?? [];
  // With IS_FROM_STORE set, only SAFE reaches the store; a reason such as 2 leaves the list as it
  // was and shows the message. Otherwise every value is toggled.
  const choose = (value: number) => {
    if (value === SAFE || !IS_FROM_STORE) return store?.toggleNsfw(value);
    showNotification(
      'Posting and viewing NSFW content on this version of the app is not supported',
      'danger',
    );
  };
  return (
    <PosterScreen title="NSFW">
      <B1 color="secondary" horizontal="L" top="M">
        {`${i18n.t('nsfw.description1')}\n\n${i18n.t('nsfw.description2')}`}
      </B1>
      <MenuSubtitle>{i18n.t('nsfw.safe').toUpperCase()}</MenuSubtitle>
      <MenuItemOption
        onPress={() => choose(SAFE)}
        selected={nsfw.length === 0}
        title={i18n.t(`nsfw.${SAFE}`)}
      />
      <MenuSubtitle>{i18n.t('nsfw.categories').toUpperCase()}</MenuSubtitle>
      {REASONS.map((value, index) => (
        <MenuItemOption
          key={value}
          accessibilityRole="checkbox"
          noBorderTop={index > 0}
          onPress={() => choose(value)}
          selected={nsfw.includes(value)}
          title={i18n.t(`nsfw.${value}`)}
        />
      ))}
    </PosterScreen>
  );
});
