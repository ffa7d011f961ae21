import { useApiQuery } from '@/network/rest/useApiQuery';

export interface Question {
  questionId: string;
  questionText: string;
  /** Where the slider stands before the first answer. */
  defaultValue: number;
  /** The member's answer. */
  currentValue?: number | null;
  minimumRangeValue?: number;
  maximumRangeValue?: number;
  stepSize?: number;
  minimumStepLabel?: string;
  maximumStepLabel?: string;
}

/** What the network would like to know of the member's taste, with the answers so far. */
export const useQuestions = () =>
  useApiQuery<{ questions?: Question[] }>(
    ['social-compass'],
    'api/v3/social-compass/questions',
    {},
    'get',
    { retry: 2, retryDelay: 3000 },
  );
