/*
 * Draws the comments button from two facts about the post: whether comments are allowed and
 * whether there are any. One `counter` value feeds both the number in the button and the name a
 * screen reader speaks, so the two agree.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { toCount } from '@/models/entities/toCount';

import { actionStyles } from './actionStyles';
import { EntityCounter, nameWithCount } from './EntityCounter';

export interface CommentsActionProps {
  entity: ActivityModel;
  /** Without it the button only tells how many there are. */
  onPressComment?: () => void;
  hideCount?: boolean;
}

/** Opens the comments, also those from before they were closed. */
export const CommentsAction = observer(function CommentsAction({
  entity,
  onPressComment,
  hideCount,
}: CommentsActionProps) {
  const isOpen = entity.allow_comments;
  // With a handler given, closed comments that number 3 can still be opened, under the `chat-off`
  // icon, while closed ones that number 0 disable the button.
  const hasAny = toCount(entity['comments:count']) > 0;
  const counter = !hideCount && ({ countProperty: 'comments:count', entity } as const);
  return (
    <IconButtonNext
      accessibilityLabel={nameWithCount(serviceLocator.i18n.t('comments.comments'), counter)}
      disabled={!onPressComment || (!isOpen && !hasAny)}
      extra={counter && EntityCounter(counter)}
      fill
      name={isOpen ? 'chat-solid' : 'chat-off'}
      onPress={onPressComment}
      scale
      size="small"
      style={actionStyles.box}
    />
  );
});
