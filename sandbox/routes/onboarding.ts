/*
 * Tells a viewer which notices are open, shows the social compass questions with the viewer's own
 * answers, and reports progress through onboarding. Progress is not stored here: each request
 * works the steps out from the member record and the state, so a step finished through another
 * route shows on the next call. Compass answers are what these routes write, and the questions
 * route reads them back.
 */
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import { COMPASS_QUESTIONS } from '../data/compassQuestions';
import type { Member } from '../data/records';
import type { SandboxState } from '../state';
import { noticesFor } from '../state/notices';

/**
 * Ids outside the known questions and values outside 0 to 100 are refused, while the partial
 * record lets a client send some answers without the rest.
 */
const compassAnswers = z
  .strictObject({
    'social-compass-answers': z.partialRecord(
      z.enum(COMPASS_QUESTIONS.map(({ questionId }) => questionId)),
      z.number().min(0).max(100),
    ),
  })
  .transform((body) => body['social-compass-answers']);

/** What the network would like a member to do next. */
export function addOnboardingRoutes(app: FastifyInstance, state: SandboxState): void {
  app.get('/api/v3/feed-notices', ({ viewer }) => ({
    notices: noticesFor(viewer.guid, state).map((key) => ({
      key,
      should_show: true,
      location: 'inline',
    })),
  }));

  app.get('/api/v3/social-compass/questions', ({ viewer }) => ({
    questions: COMPASS_QUESTIONS.map((question) => ({
      ...question,
      currentValue: state.socialCompass.get(viewer.guid, question.questionId),
    })),
  }));
  app.post('/api/v3/social-compass/answers', ({ viewer, body }) => {
    const answers = compassAnswers.parse(body);
    // Goes by the known questions and tests against undefined, because 0 is a real answer. A
    // question that was not sent keeps its earlier value.
    for (const { questionId } of COMPASS_QUESTIONS) {
      const answer = answers[questionId];
      if (answer !== undefined) state.socialCompass.set(viewer.guid, questionId, answer);
    }
    return {};
  });

  app.get('/api/v3/onboarding', ({ viewer }) => {
    const steps = Object.entries(stepsOf(viewer)).map(([id, is_completed]) => ({
      id,
      is_completed,
    }));
    // With four of the seven steps met, completed_pct is 4 / 7, about 0.57: a fraction of one, not
    // a number up to 100.
    const done = steps.filter(({ is_completed }) => is_completed).length;
    return {
      id: 'InitialOnboardingGroup',
      is_completed: done === steps.length,
      completed_pct: done / steps.length,
      steps,
    };
  });

  function stepsOf(member: Member): Record<string, boolean> {
    const { guid } = member;
    return {
      VerifyEmailStep: member.email_confirmed,
      SuggestedHashtagsStep: state.members.hasInterests(member),
      SetupChannelStep: member.briefdescription !== '',
      VerifyUniquenessStep: member.rewards,
      SuggestedChannelsStep: state.members.subscriptions.from(guid).length > 0,
      SuggestedGroupsStep: state.groups.of(guid).length > 0,
      CreatePostStep: state.posts.all().some(({ owner_guid }) => owner_guid === guid),
    };
  }
}
