import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type * as native from './cardPayments';

export type * from './cardPayments';

/** The processor's library is for phones. A browser knows only the cards that it publishes for tests. */
const TEST_CARDS: Record<string, string> = {
  4242424242424242: 'visa',
  5555555555554444: 'mastercard',
  4000000000000341: 'unpaid',
};
const SANDBOX_KEY = 'pk_sandbox';

let sandbox: string | undefined;
let entered: string | undefined;

export const startCardPayments: typeof native.startCardPayments = async (key, server) => {
  sandbox = key === SANDBOX_KEY ? server : undefined;
};

const FIELDS = [
  { name: 'number', label: 'Card number', placeholder: '4242 4242 4242 4242', maxLength: 19 },
  { name: 'expiry', label: 'Expiry date', placeholder: 'MM/YY', maxLength: 5 },
  { name: 'code', label: 'Security code', placeholder: 'CVC', maxLength: 4 },
] as const;

export function CardField({ onChange, colors, style }: native.CardFieldProps) {
  const [texts, setTexts] = useState({ number: '', expiry: '', code: '' });
  const change = (name: keyof typeof texts, text: string) => {
    const next = { ...texts, [name]: text };
    setTexts(next);
    entered = next.number.replace(/\D/g, '');
    onChange(entered.length === 16 && /^\d\d\W*\d\d$/.test(next.expiry) && next.code.length > 2);
  };
  const frame = { backgroundColor: colors.background, borderColor: colors.border };
  return (
    <View style={style}>
      <View style={[styles.frame, frame]}>
        {FIELDS.map(({ name, label, ...field }, index) => (
          <input
            key={name}
            {...field}
            aria-label={label}
            // The sheet gives it the focus once it is open.
            data-wantsfocus={index ? undefined : ''}
            inputMode="numeric"
            onChange={({ target }) => change(name, target.value)}
            style={{ ...INPUT, flex: index ? 0.4 : 1, color: colors.text }}
            value={texts[name]}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', alignItems: 'center', borderRadius: 8, borderWidth: 1 },
});

const INPUT = {
  minWidth: 0,
  height: 44,
  padding: '0 12px',
  border: 0,
  outline: 'none',
  background: 'none',
  font: '14px Roboto_400Regular, sans-serif',
};

export const confirmCard: typeof native.confirmCard = async (client_secret) => {
  const card = entered && TEST_CARDS[entered];
  if (!sandbox || !card) return { refusal: 'Your card number is invalid.' };
  // The name of a test card, never a number.
  const reply = await fetch(`${sandbox}sandbox/cards`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ client_secret, card }),
  });
  if (reply.ok) return {};
  const { message } = (await reply.json()) as { message?: string };
  return { refusal: message ?? '' };
};
