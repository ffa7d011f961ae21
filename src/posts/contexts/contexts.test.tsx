/*
 * Checks how the analytics contexts nest and when the behaviour of a post is made anew. The first
 * test puts a mock in place of trackClick and looks at the contexts it receives. The second draws
 * a wrapped component three times and compares the behaviour objects that the inside has seen.
 */
import { render, renderHook } from '@testing-library/react-native';
import { createRef, type PropsWithChildren, type Ref, useImperativeHandle } from 'react';

import '@/registerServices';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AnalyticsContext } from '@/frame/analytics/AnalyticsService';

import { useActivityContext, withActivityContext } from './ActivityContext';
import { AnalyticsProvider, useAnalytics, withAnalyticsContext } from './AnalyticsContext';

const context = (name: string): AnalyticsContext => ({ schema: 'client_meta', metadata: { name } });
const [one, two, three] = ['one', 'two', 'three'].map(context) as [
  AnalyticsContext,
  AnalyticsContext,
  AnalyticsContext,
];

test('clicks are recorded under the contexts from the outermost to the innermost', () => {
  const trackClick = jest.fn();
  jest.spyOn(serviceLocator.resolve('analytics'), 'trackClick').mockImplementation(trackClick);

  // The null in the middle adds nothing and the array is joined in its own order: the list goes
  // from [one], through [one] again, to [one, two, three].
  const wrapper = ({ children }: PropsWithChildren) => (
    <AnalyticsProvider context={one}>
      <AnalyticsProvider context={null}>
        <AnalyticsProvider context={[two, three]}>{children}</AnalyticsProvider>
      </AnalyticsProvider>
    </AnalyticsProvider>
  );
  renderHook(useAnalytics, { wrapper }).result.current.trackClick('vote');
  expect(trackClick).toHaveBeenCalledWith('vote', [one, two, three]);

  // Without a provider a click falls back on the context's default, the empty list.
  renderHook(useAnalytics).result.current.trackClick('vote');
  expect(trackClick).toHaveBeenLastCalledWith('vote', []);
});

test('the behaviour of a post is made once for each post, and references reach the inside', () => {
  interface Props {
    entity: object;
    size: number;
    ref?: Ref<string>;
  }
  const seen: unknown[] = [];
  const Inside = ({ ref }: Props) => {
    seen.push(useActivityContext());
    useImperativeHandle(ref, () => 'inside');
    return null;
  };
  // The ref travels as an ordinary prop, so it reaches the inside because both wrappers pass on
  // all their props.
  const Outside = withAnalyticsContext<Props>(() => one)(
    withActivityContext<Props>(() => ({ quietDownvote: true }))(Inside),
  );

  const ref = createRef<string>();
  const entity = {};
  const { rerender } = render(<Outside ref={ref} entity={entity} size={1} />);
  expect(ref.current).toBe('inside');
  rerender(<Outside entity={entity} size={2} />);
  rerender(<Outside entity={{}} size={2} />);
  // The second drawing changed the size alone and so keeps the object; the third brought another
  // entity, which makes a new one.
  expect(seen[1]).toBe(seen[0]);
  expect(seen[2]).not.toBe(seen[0]);
});
