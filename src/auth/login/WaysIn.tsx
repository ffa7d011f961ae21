/*
 * Offers the buttons that lead from the welcome screen to an account. What it shows depends on a
 * lookup of the network's web login: nothing while that loads, a retry if it failed, the
 * provider's login if there is one, and otherwise registration and the password login.
 */
import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useIsDarkTheme } from '@/kit/layout/useIsDarkTheme';
import { B1 } from '@/kit/typography/texts';
import { FormButton } from '../FormButton';
import { useLoginWeb } from './useLoginWeb';

/** Creating an account and signing in, with a password or where the network's members sign in. */
export function WaysIn() {
  const { i18n, navigation } = serviceLocator;
  const { name, loginUrl, isLoading, error, refetch } = useLoginWeb();
  const isDark = useIsDarkTheme();
  const logIn = () => navigation.navigate('MultiUserLogin');
  // The constant assertion keeps "XL" and "medium" as literal types instead of string, so the
  // spread fits props that take only certain values.
  const button = { bottom: 'XL', font: 'medium' } as const;

  if (isLoading) return null;
  // Decided before the provider is looked at. Otherwise a failed lookup could pass for a network
  // without a web login and offer registration.
  if (error) {
    return (
      <>
        <B1 align="center">{i18n.t('errorMessage')}</B1>
        <B1 align="center" bottom="XL" color="link" onPress={() => void refetch()}>
          Retry
        </B1>
      </>
    );
  }
  // Both are needed, the name for the label and the address for the page. The password login stays
  // within reach as a link.
  if (name && loginUrl) {
    return (
      <>
        <FormButton
          {...button}
          onPress={() => navigation.navigate('OidcLogin', { loginUrl })}
          type="action"
        >
          {i18n.t('auth.loginWith', { name })}
        </FormButton>
        <B1 color="link" onPress={logIn}>
          Login with username / password
        </B1>
      </>
    );
  }
  return (
    <>
      <FormButton
        {...button}
        onPress={() => navigation.navigate('MultiUserRegister')}
        testID="joinNowButton"
        type="action"
      >
        {i18n.t('auth.createChannel', { TENANT })}
      </FormButton>
      {/* Its white label on the light theme's grey would look disabled. */}
      <FormButton {...button} darkContent={isDark} onPress={logIn} testID="loginButton">
        {i18n.t('auth.login')}
      </FormButton>
    </>
  );
}
