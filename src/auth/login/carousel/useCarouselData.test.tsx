/*
 * Checks the two content hooks against the sandbox server, and toSlides on its own with steps made
 * by hand. The hooks are rendered together, must both report no data at first, and are read again
 * once the slides are there.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import axios from 'axios';

import { STRAPI_URI } from '@/foundation/config/constants';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { openSandbox } from '../../../../testing/openSandbox';
import { toSlides, useCarouselData, useSurveyData } from './useCarouselData';

const sandbox = openSandbox();

test('the content server tells what to show to visitors and to ask new members', async () => {
  // Both hooks read the same query, so waiting for the first one is enough to read the second.
  const { result } = renderHook(() => [useCarouselData(), useSurveyData()] as const, {
    wrapper: QueryProvider,
  });
  expect(result.current.map(({ noData }) => noData)).toEqual([true, true]);
  await waitFor(() => expect(result.current[0].noData).toBe(false));
  const [{ data: slides }, { data: questions }] = result.current;
  expect(slides[0]?.image).toEqual({ uri: `${STRAPI_URI}/uploads/onboarding1.svg` });
  expect((await axios.get(`${STRAPI_URI}/uploads/onboarding1.svg`)).data).toContain('<svg');
  expect(questions).toMatchObject([{ radioSurveyQuestion: 'I am here to' }]);
  // Visitors have no session yet, so the question must go out without an authorization header.
  expect(sandbox.requests[0]?.headers).not.toHaveProperty('authorization');
});

test('a title that comes twice is one slide, in the first place and with the last picture', () => {
  // A title without an address gets `data: null` as its media, which has to end as an undefined
  // image.
  const step = (...carousel: [title: string, url?: string][]) => ({
    id: '',
    title: '',
    description: '',
    radioSurvey: null,
    radioSurveyQuestion: null,
    carousel: carousel.map(([title, url]) => ({
      title,
      media: { data: url ? { attributes: { url, width: null, height: null } } : null },
    })),
  });
  // 'a' comes with '/1', then 'b', then 'a' with '/2': two slides remain, and 'a' is still first.
  expect(toSlides([step(['a', '/1'], ['b']), step(['a', '/2'])])).toEqual([
    { title: 'a', image: { uri: `${STRAPI_URI}/2` } },
    { title: 'b', image: undefined },
  ]);
});
