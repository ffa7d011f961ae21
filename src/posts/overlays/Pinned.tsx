import { serviceLocator } from '@/foundation/container/serviceLocator';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { HairlineRow } from '@/kit/layout/HairlineRow';
import { B3 } from '@/kit/typography/texts';

/** The line above a post that is pinned to the top of its owner's channel. */
export function Pinned() {
  const { i18n, styles } = serviceLocator;
  return (
    <HairlineRow align="centerStart" horizontal="L" spacingType="padding" vertical="S">
      <VectorIcon color={styles.getColor('IconActive')} name="push-pin" size={15} type="material" />
      <B3 color="secondary" left="S">{`${i18n.t('pinnedPost')} `}</B3>
    </HairlineRow>
  );
}
