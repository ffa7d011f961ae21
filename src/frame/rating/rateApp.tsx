import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { askInSheet } from '@/kit/sheets/askInSheet';
import { Confirm } from '@/kit/sheets/Confirm';

/** Asks whether the member enjoys the app. Null when the sheet closes without an answer. */
export async function rateApp(): Promise<boolean | null> {
  const { i18n } = serviceLocator;
  const title = i18n.t('storeRating.prompt', { TENANT });
  const answer = await askInSheet<boolean>(
    (give) => (
      <Confirm
        actionText={i18n.t('yes')}
        cancelText={i18n.t('no')}
        onCancel={() => give(false)}
        onConfirm={() => give(true)}
        title={title}
      />
    ),
    { accessibilityLabel: title },
  );
  return answer ?? null;
}
