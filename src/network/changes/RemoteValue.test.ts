/*
 * Checks which value RemoteValue and a fake server end on when a second change overtakes the first
 * and either may be refused.
 */
import '@/registerServices';
import { RemoteValue } from './RemoteValue';

test.each([
  { refused: [], held: 'weekly' },
  { refused: ['daily'], held: 'weekly' },
  { refused: ['weekly'], held: 'daily' },
  { refused: ['daily', 'weekly'], held: 'never' },
])('after two quick changes with $refused refused it is $held', async ({ refused, held }) => {
  let server = 'never';
  const remote = {
    async send(value: string) {
      await Promise.resolve();
      if (refused.includes(value)) throw new Error('Refused');
      server = value;
    },
    fetch: () => Promise.resolve(server),
  };
  const setting = new RemoteValue(server);
  // The first call sends 'daily' at once. The second only replaces the wanted value and waits, and
  // the loop of the first sends 'weekly' next.
  const changes = ['daily', 'weekly'].map((value) => setting.set(value, remote));
  expect(setting.value).toBe('weekly');
  await Promise.allSettled(changes);
  expect([setting.value, server]).toEqual([held, held]);
});
