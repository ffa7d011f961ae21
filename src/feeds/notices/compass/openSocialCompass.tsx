/*
 * Puts the taste questions in a bottom sheet; submitting them closes it and loads the feed's
 * notices again.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { pushBottomSheet } from '@/kit/sheets/pushBottomSheet';

import { SocialCompassQuestions } from './SocialCompassQuestions';

/** Asks the member what they like to read. */
export function openSocialCompass(): void {
  pushBottomSheet({
    title: serviceLocator.i18n.t('socialCompass.promptTitle'),
    snapPoints: ['88%'],
    safe: true,
    component: ({ close }) => (
      <SocialCompassQuestions
        onSubmit={() => {
          // Neither call is awaited, so loading the notices does not wait for the sheet.
          void close();
          void serviceLocator.resolve('inFeedNotices').load();
        }}
      />
    ),
  });
}
