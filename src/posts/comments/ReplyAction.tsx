import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { B2 } from '@/kit/typography/texts';

export function ReplyAction({ onPressReply }: { onPressReply: () => void }) {
  const reply = useSingleTap(onPressReply);
  return (
    <B2 font="medium" onPress={reply}>
      {serviceLocator.i18n.t('reply')}
    </B2>
  );
}
