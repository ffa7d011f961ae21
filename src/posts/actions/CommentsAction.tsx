import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { toCount } from '@/models/entities/toCount';

import { actionStyles } from './actionStyles';
import { EntityCounter } from './EntityCounter';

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
  const hasAny = toCount(entity['comments:count']) > 0;
  return (
    <IconButtonNext
      accessibilityLabel={serviceLocator.i18n.t('comments.comments')}
      disabled={!onPressComment || (!isOpen && !hasAny)}
      extra={!hideCount && EntityCounter({ countProperty: 'comments:count', entity })}
      fill
      name={isOpen ? 'chat-solid' : 'chat-off'}
      onPress={onPressComment}
      scale
      size="small"
      style={actionStyles.box}
    />
  );
});
