/*
 * Draws a fixed, centred notice, an icon over one translated line, which takes no props and reacts
 * to no press.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { Column } from '@/kit/layout/Column';
import { B2 } from '@/kit/typography/texts';

/** Stands where the quoted post would, if it were still there. */
export function DeletedRevelm() {
  // Read on each render, so wording and colour come from the services as they are then.
  const { i18n, styles } = serviceLocator;
  return (
    <Column align="centerBoth" horizontal="XL" vertical="L">
      <VectorIcon
        color={styles.getColor('SecondaryText')}
        name="information-circle"
        size={35}
        type="ionicon"
      />
      <B2 align="center" top="S">
        {i18n.t('deletedRevelm')}
      </B2>
    </Column>
  );
}
