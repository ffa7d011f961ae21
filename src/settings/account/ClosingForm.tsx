import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Screen } from '@/kit/screens/Screen';
import { ScreenSection } from '@/kit/screens/ScreenSection';
import { B1, B2 } from '@/kit/typography/texts';
import { askMember } from '@/network/sessions/askMember';

interface ClosingFormProps {
  navigation: AppNavigation;
  /** What closing the account means. */
  description: string;
  /** The network's own words for that, if it has any. */
  disclaimer: string | undefined;
  button: string;
  /** Of the screen that asks for the password. */
  title: string;
  question: string;
  /** Closes the account, which takes all open screens away. */
  close: (password: string) => Promise<void>;
}

/** The way out of the network: a warning, the password, and a last question. */
export function ClosingForm({
  navigation,
  description,
  disclaimer,
  button,
  title,
  question,
  close,
}: ClosingFormProps) {
  const { i18n } = serviceLocator;
  const askForConsent = (password: string) =>
    askMember(i18n.t('attention'), question, [
      { text: i18n.t('yes'), onPress: () => void close(password) },
      { text: i18n.t('no') },
    ]);
  const askForPassword = useSingleTap(() =>
    navigation.navigate('PasswordConfirmation', { title, onConfirm: askForConsent }),
  );
  return (
    <Screen scroll>
      <ScreenSection top="M">
        {disclaimer ? <B2 top="S">{disclaimer}</B2> : <B1>{description}</B1>}
        <Button onPress={askForPassword} top="XXL" type="warning">
          {button}
        </Button>
      </ScreenSection>
    </Screen>
  );
}
