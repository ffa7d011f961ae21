import { act } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/**
 * Answers with a function that waits until a screen shows all that it has asked for, also what it asks
 * for because of an answer.
 */
export function watchAnswers(): () => Promise<void> {
  const { api } = serviceLocator;
  const spies = [jest.spyOn(api, 'get'), jest.spyOn(api, 'post')];
  const getAnswers = () => spies.flatMap(({ mock }) => mock.results.map(({ value }) => value));
  return async () => {
    for (let asked = -1; asked < getAnswers().length;) {
      asked = getAnswers().length;
      await act(() => Promise.allSettled(getAnswers()));
    }
  };
}
