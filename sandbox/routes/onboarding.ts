import type { FastifyInstance } from 'fastify';

import type { Member } from '../data/records';
import type { SandboxState } from '../state';
import { noticesFor } from '../state/notices';

/** What the network would like a member to do next. */
export function addOnboardingRoutes(app: FastifyInstance, state: SandboxState): void {
  app.get('/api/v3/feed-notices', ({ viewer }) => ({
    notices: noticesFor(viewer.guid, state).map((key) => ({
      key,
      should_show: true,
      location: 'inline',
    })),
  }));

  app.get('/api/v3/onboarding', ({ viewer }) => {
    const steps = Object.entries(stepsOf(viewer)).map(([id, is_completed]) => ({
      id,
      is_completed,
    }));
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
