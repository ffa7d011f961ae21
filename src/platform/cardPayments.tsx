import {
  CardField as ProcessorField,
  type CardFieldInput,
  confirmSetupIntent,
  handleURLCallback,
  initStripe,
} from '@stripe/stripe-react-native';
import { mapValues } from 'es-toolkit/object/mapValues';
import { useEffect, useRef } from 'react';
import { Linking, type StyleProp, type ViewStyle } from 'react-native';
import tinycolor from 'tinycolor2';

/** Until what opens around the field is on the screen, in milliseconds. */
const OPENING_TIME = 300;

export interface CardFieldProps {
  /** What is entered stays with the processor; the app hears whether it is complete. */
  onChange: (isComplete: boolean) => void;
  colors: Record<'text' | 'placeholder' | 'error' | 'background' | 'border', string>;
  style?: StyleProp<ViewStyle>;
}

/**
 * Has to be awaited before a card can be entered.
 *
 * @param _server the network's, which stands for the processor in a browser
 * @param urlScheme of the links with which the page of a bank leads back to an iPhone's app
 */
export const startCardPayments = (
  publishableKey: string,
  _server: string,
  urlScheme: string,
): Promise<void> => initStripe({ publishableKey, urlScheme });

/** Where a card is entered, without a postal code. It takes the focus. */
export function CardField({ onChange, colors, style }: CardFieldProps) {
  // The processor would take the first two of eight digits for the opacity, and not the last.
  const { background, border, placeholder, text, error } = mapValues(colors, (color) =>
    tinycolor(color).toHexString(),
  );
  const field = useRef<CardFieldInput.Methods>(null);
  useEffect(() => {
    // An iPhone tries `autofocus` before it has shown the field, and then gives up.
    const timer = setTimeout(() => field.current?.focus(), OPENING_TIME);
    return () => clearTimeout(timer);
  }, []);
  return (
    <ProcessorField
      ref={field}
      cardStyle={{
        backgroundColor: background,
        borderColor: border,
        borderRadius: 8,
        borderWidth: 1,
        fontSize: 14,
        placeholderColor: placeholder,
        textColor: text,
        textErrorColor: error,
      }}
      onCardChange={({ complete }) => onChange(complete)}
      postalCodeEnabled={false}
      style={style}
    />
  );
}

/**
 * Has the processor take in the card that was entered, also where the member's bank has to agree on a page of its own.
 *
 * @param clientSecret of the setup intent that the network has prepared
 * @returns why it did not, in the member's language where the processor knows it
 */
export async function confirmCard(clientSecret: string): Promise<{ refusal?: string }> {
  const links = Linking.addEventListener('url', ({ url }) => void handleURLCallback(url));
  try {
    const { setupIntent, error } = await confirmSetupIntent(clientSecret, {
      paymentMethodType: 'Card',
    });
    return setupIntent ? {} : { refusal: error?.localizedMessage ?? error?.message ?? '' };
  } finally {
    links.remove();
  }
}
