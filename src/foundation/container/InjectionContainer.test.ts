/*
 * Exercises the two lifetimes of the container, a retry after a failed factory and the lazy
 * references. The services are invented: `counter` takes no argument and `bag` takes a number.
 * Each test creates its own container, so no singleton carries over.
 */
import { InjectionContainer, Lifetime } from './InjectionContainer';

class Counter {
  count = 0;
  name = '';

  /**
   * Depends on `this`, so a call detached from its object works only if the method was bound.
   */
  add() {
    this.count += 1;
    return this.count;
  }
}

const createContainer = () =>
  new InjectionContainer<{ counter: Counter; bag: { index: number } }, { bag: number }>();

test('a singleton is built once, on first demand, and outlives a later registration', () => {
  const container = createContainer();
  const build = jest.fn(() => new Counter());
  container.register('counter', build);
  expect(build).not.toHaveBeenCalled();

  const counter = container.resolve('counter');
  // Replaces the factory alone: `resolve` looks for a built instance first and finds the old one.
  container.register('counter', () => new Counter());
  expect(container.resolve('counter')).toBe(counter);
  expect(build).toHaveBeenCalledTimes(1);
});

test('a scoped service is built by every resolve, with its argument', () => {
  const container = createContainer();
  container.register('bag', (index) => ({ index }), Lifetime.Scoped);
  const [first, second] = [container.resolve('bag', 2), container.resolve('bag', 2)];
  expect(first).toEqual({ index: 2 });
  expect(second).not.toBe(first);
});

test('a factory that fails leaves nothing behind', () => {
  const container = createContainer();
  const build = jest
    .fn(() => new Counter())
    .mockImplementationOnce(() => {
      // Thrown by the first call only. An instance is stored after its factory has returned, so
      // the second resolve runs the factory again.
      throw new Error('no storage');
    });
  container.register('counter', build);
  expect(() => container.resolve('counter')).toThrow('no storage');
  expect(container.resolve('counter')).toBeInstanceOf(Counter);
});

test('a lazy reference finds its service at each use', () => {
  const container = createContainer();
  const lazy = container.resolveLazy('counter');
  expect(container.resolveLazy('counter')).toBe(lazy);
  // Creating the reference needed no registration; reading a member is what looks the service up.
  expect(() => lazy.count).toThrow('Service not registered: counter');

  container.register('counter', () => new Counter());
  // The proxy hands out `add` bound to the real service, so the count goes up there.
  const { add } = lazy;
  add();
  expect(container.resolve('counter').count).toBe(1);
  expect(lazy.name).toBe('');
  expect(() => (lazy as Counter & { reset: unknown }).reset).toThrow(
    'Property not found on service: reset',
  );
});
