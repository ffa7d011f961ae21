/**
 * Describes the questions as plain data, each with two opposite ends and the same slider from
 * `SCALE`, which runs from 0 to 100 in steps of 1 and starts in the middle at 50. For `media`, 0
 * means words and 100 pictures. `SCALE` is spread last, so a question with its own range has to
 * set it after the spread.
 */
const SCALE = { minimumRangeValue: 0, maximumRangeValue: 100, stepSize: 1, defaultValue: 50 };

/** What the network asks its members about what they like to read. */
export const COMPASS_QUESTIONS = [
  {
    questionId: 'distance',
    questionText: 'Whose posts do you want to see first?',
    minimumStepLabel: 'People I know',
    maximumStepLabel: 'People I could get to know',
    ...SCALE,
  },
  {
    questionId: 'depth',
    questionText: 'How long may a good post be?',
    minimumStepLabel: 'A glance',
    maximumStepLabel: 'A cup of tea',
    ...SCALE,
  },
  {
    questionId: 'debate',
    questionText: 'How do you feel about opinions that you don’t share?',
    minimumStepLabel: 'Not before breakfast',
    maximumStepLabel: 'Bring them on',
    ...SCALE,
  },
  {
    questionId: 'topics',
    questionText: 'Rather more of what you like, or something new?',
    minimumStepLabel: 'More of it',
    maximumStepLabel: 'Something new',
    ...SCALE,
  },
  {
    questionId: 'media',
    questionText: 'Words or pictures?',
    minimumStepLabel: 'Words',
    maximumStepLabel: 'Pictures',
    ...SCALE,
  },
];
