import { render } from '@testing-library/react-native';

import { CardField } from './cardPayments';

const mockField = jest.fn();
jest.mock('@stripe/stripe-react-native', () => ({
  CardField: (props: object) => {
    mockField(props);
    return null;
  },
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
  expect(cardStyle).toMatchObject({ backgroundColor: '#272727', borderColor: '#1e1e1e' });
});
