import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { HairlineRow } from '@/kit/layout/HairlineRow';
import { B3 } from '@/kit/typography/texts';
import type { ActivityModel } from '@/models/entities/ActivityModel';

/** The line above a post that is pinned to the top of its owner's channel. */
export const Pinned = observer(function Pinned({ entity }: { entity: ActivityModel }) {
  if (!entity.pinned) return null;
  const { i18n, styles } = serviceLocator;
  return (
    <HairlineRow align="centerStart" horizontal="L" spacingType="padding" vertical="S">
      <VectorIcon color={styles.getColor('IconActive')} name="push-pin" size={15} type="material" />
      <B3 color="secondary" left="S">{`${i18n.t('pinnedPost')} `}</B3>
    </HairlineRow>
  );
});
