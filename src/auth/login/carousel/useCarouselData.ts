/*
 * Turns one content-server query into slides for visitors and survey questions for new members.
 * Both hooks read the reply through getSteps, which takes the steps of the first version and gives
 * an empty list while there is none. The remaining query state is passed on as it is, with noData
 * added for an empty result.
 */
import { STRAPI_URI } from '@/foundation/config/constants';
import {
  type GetOnboardingV5VersionsQuery,
  useGetOnboardingV5VersionsQuery,
} from '@/network/cms/generated';
import type { SlideData } from './Slide';

/** The slides that the content server has for visitors. */
export function useCarouselData() {
  const { data, ...state } = useGetOnboardingV5VersionsQuery();
  const slides = toSlides(getSteps(data));
  return { ...state, data: slides, noData: slides.length === 0 };
}

/** What the content server would have new members asked. */
export function useSurveyData() {
  const { data, ...state } = useGetOnboardingV5VersionsQuery();
  // Stays undefined until there are versions; a version without usable questions gives an empty
  // list instead. noData is true in both cases.
  const questions = data?.onboardingV5Versions && toQuestions(getSteps(data));
  return { ...state, data: questions ?? undefined, noData: !questions?.length };
}

type Steps = ReturnType<typeof getSteps>;

const getSteps = (record?: GetOnboardingV5VersionsQuery) =>
  record?.onboardingV5Versions?.data[0]?.attributes?.steps.filter((step) => step !== null) ?? [];

/** A title that comes again takes the place of its first slide. */
export function toSlides(steps: Steps): SlideData[] {
  // Setting a key again keeps its first position in a Map. Titles have to be unique, because the
  // carousel uses them as React keys.
  const slides = new Map<string, SlideData>();
  for (const slide of steps.flatMap(({ carousel }) => carousel ?? [])) {
    if (!slide) continue;
    const url = slide.media?.data?.attributes?.url;
    slides.set(slide.title, {
      title: slide.title,
      image: url ? { uri: STRAPI_URI + url } : undefined,
    });
  }
  return [...slides.values()];
}

/**
 * A step needs both its options and its question to count. Null options are dropped only
 * afterwards, so a list of nothing but nulls still yields a question, with no options.
 */
const toQuestions = (steps: Steps) =>
  steps
    .filter(({ radioSurvey, radioSurveyQuestion }) => radioSurvey && radioSurveyQuestion)
    .map(({ title, description, radioSurvey, radioSurveyQuestion }) => ({
      title,
      description,
      radioSurvey: radioSurvey?.filter((option) => option !== null) ?? [],
      radioSurveyQuestion: radioSurveyQuestion ?? '',
    }));
