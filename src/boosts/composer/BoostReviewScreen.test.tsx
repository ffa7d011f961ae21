/*
 * Renders the review step for a boost of the member's own channel and checks when the pay button
 * comes alive. It must be disabled at first and enabled once the cards have loaded, with the row
 * naming what pays: a saved card if there is one, the gift credits otherwise.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { GiftCardProductIdEnum, useFetchPaymentMethodsQuery } from '@/network/graphql/generated';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import BoostReviewScreen from './BoostReviewScreen';
import { BoostStoreContext, createBoostStore } from './createBoostStore';

jest.mock('@/platform/cardPayments', () => ({ startCardPayments: () => Promise.resolve() }));

const sandbox = sandboxFor();

test.each([
  ['a card', /^VISA ending in/, true],
  ['gifts without a card', /^Gift Cards/, false],
])('nobody pays before it is settled by what: %s', async (_, method, hasCard) => {
  const entity = serviceLocator.session.getUser();
  const card = hasCard && sandbox.state.cards.add(entity.guid, 'visa');
  // The step before has asked for them.
  const variables = { giftCardProductId: GiftCardProductIdEnum.Boost };
  // With the gifts in the query cache before the first render, the credits already cover the
  // boost. The button can then be disabled only because the cards have not settled.
  const gifts = await useFetchPaymentMethodsQuery.fetcher(variables)();
  queryClient.setQueryData(useFetchPaymentMethodsQuery.getKey(variables), gifts);
  const store = createBoostStore({ boostType: 'channel', entity });
  renderOnStack(() => (
    <QueryProvider>
      <BoostStoreContext value={store}>
        <BoostReviewScreen />
      </BoostStoreContext>
    </QueryProvider>
  ));
  const pay = screen.getByRole('button', { name: 'Boost Channel' });
  expect(pay).toBeDisabled();
  await waitFor(() => expect(pay).toBeEnabled());
  screen.getByText(method);
  if (card) sandbox.state.cards.remove(entity.guid, card);
});
