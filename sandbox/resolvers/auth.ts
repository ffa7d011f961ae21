/*
 * Tells how far a member has come with onboarding and lets the member mark it as completed. The
 * overall state is stored in state.onboarding, while the single steps are worked out from the
 * member's profile at each query.
 */
import type { Guid } from '../data/records';
import type { Asker } from '../graphql';
import type { SandboxState } from '../state';
import { viewerOf } from './viewer';

export function authResolvers(state: SandboxState) {
  const progressOf = (guid: Guid) => {
    const progress = state.onboarding.get(guid);
    return progress
      ? { userGuid: guid, startedAt: progress.started, completedAt: progress.completed }
      : null;
  };

  return {
    Query: {
      oidcProviders: () => state.oidcProviders,

      onboardingState: (_: unknown, asker: Asker) => progressOf(viewerOf(asker)),

      onboardingStepProgress(_: unknown, asker: Asker) {
        const member = state.members.get(viewerOf(asker));
        // No time is stored for a step, so a finished one reports the time at which the member was
        // created.
        const steps = {
          VERIFY_EMAIL: member.email_confirmed,
          SELECT_TAGS: member.tags.length > 0,
          SETUP_CHANNEL: !!member.briefdescription,
        };
        return Object.entries(steps).map(([stepKey, done]) => ({
          userGuid: member.guid,
          stepKey,
          stepType: stepKey,
          completedAt: done ? member.time_created : null,
        }));
      },
    },

    Mutation: {
      setOnboardingState({ completed }: { completed: boolean }, asker: Asker) {
        const viewer = viewerOf(asker);
        // The first start is kept by later calls; `completed: false` sets the completion back to
        // null.
        state.onboarding.set(viewer, {
          started: state.onboarding.get(viewer)?.started ?? state.now(),
          completed: completed ? state.now() : null,
        });
        return progressOf(viewer);
      },
    },
  };
}
