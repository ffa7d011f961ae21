/*
 * Checks the card field and the confirmation against a mocked processor library. The field's props
 * are recorded, and confirming stays pending until a link reaches `handleURLCallback`, so the
 * second test ends well only if the app passes the link on.
 */
import { render } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { CardField, confirmCard } from './cardPayments';

const mockField = jest.fn();
let mockReturn: (url: string) => void;
jest.mock('@stripe/stripe-react-native', () => ({
  CardField: (props: object) => {
    mockField(props);
    return null;
  },
  // A card whose bank asks the member on a page of its own.
  confirmSetupIntent: () =>
    new Promise((resolve) => {
      mockReturn = () => resolve({ setupIntent: { status: 'Succeeded' } });
    }),
  handleURLCallback: async (url: string) => mockReturn(url),
}));

test('the field has the colours of the theme, though the processor reads eight digits its own way', () => {
  const colors = {
    text: '#F2F2F2',
    placeholder: '#b9bbc0',
    error: '#fd8b7c',
    background: '#272727ff',
    border: '#1e1e1eff',
  };
  render(<CardField colors={colors} onChange={() => {}} />);
  const { cardStyle } = mockField.mock.lastCall[0];
  // The opacity at the end is dropped: `#272727ff` becomes `#272727`.
  expect(cardStyle).toMatchObject({ backgroundColor: '#272727', borderColor: '#1e1e1e' });
});

test('the processor hears that the member has come back from their bank', async () => {
  const listen = jest.spyOn(Linking, 'addEventListener');
  const confirming = confirmCard('seti_1_secret_1');
  // The listener is there already, since `confirmCard` runs up to its first await before it
  // returns.
  const [, onLink] = listen.mock.lastCall!;
  onLink({ url: 'velmsapp://safepay?setup_intent=seti_1' });
  await expect(confirming).resolves.toEqual({});
});
