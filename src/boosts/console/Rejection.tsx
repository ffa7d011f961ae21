/*
 * Explains a rejection and offers one way on, chosen by its reason. A boost sent to the wrong
 * audience can be made again from the same entity, through a link to the boost form; any other
 * reason leads to the boost policy.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';

import type { AppNavigation } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Column } from '@/kit/layout/Column';
import { Link } from '@/kit/text/Link';
import { B1, B2 } from '@/kit/typography/texts';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { UserModel } from '@/models/entities/UserModel';
import { boostPolicy } from '../../../build.config';
import { BoostRejectionReason, BoostTargetLocation } from '../boostEnums';
import { useTranslation } from '../useTranslation';
import type { BoostProps } from './Boost';

/** Why a boost does not run, and what the member can do then. */
export const Rejection = observer(function Rejection({ boost }: BoostProps) {
  const t = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { mappedEntity, rejection_reason, target_location } = boost;
  // The form is pushed with the entity of the rejected boost. A target in the newsfeed opens it as
  // 'post' and every other location as 'channel'. The cast can drop undefined because the link is
  // not drawn without an entity.
  const boostAgain = useSingleTap(() =>
    navigation.push('BoostScreenV2', {
      entity: mappedEntity as ActivityModel | UserModel,
      boostType: target_location === BoostTargetLocation.newsfeed ? 'post' : 'channel',
    }),
  );
  // This comes after the hooks, which React needs to run in the same order at every render.
  if (!mappedEntity) return null;
  return (
    <Column space="L">
      <B1 font="bold">{t('Reason for rejection')}</B1>
      <B2 color="secondary" top="XS">
        {t('Did not meet the acceptance criteria for the selected audience. ')}
        {rejection_reason === BoostRejectionReason.WRONG_AUDIENCE ? (
          <Link onPress={boostAgain}>{t('Boost again.')}</Link>
        ) : (
          <Link url={boostPolicy}>{t('Learn more')}</Link>
        )}
      </B2>
    </Column>
  );
});
