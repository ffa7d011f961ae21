import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { B1 } from '@/kit/typography/texts';
import { InlineLink } from '../InlineLink';
import type { ResendStore } from './createResendStore';

/** For whoever does not find the mail with the code. */
export const ResendLine = observer(function ResendLine({ store }: { store: ResendStore }) {
  const { i18n } = serviceLocator;
  return (
    <B1 color="secondary" horizontal="L" vertical="XL">
      {i18n.t('onboarding.verifyEmailDescription2')}{' '}
      <InlineLink disabled={store.resending} onPress={() => void store.resend()}>
        {i18n.t('onboarding.resend')}
      </InlineLink>
    </B1>
  );
});
