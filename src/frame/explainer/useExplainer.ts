import { useQueryClient } from '@tanstack/react-query';

import { useGetExplainerScreenQuery } from '@/network/cms/generated';
import { useDismissMutation, useGetDismissalQuery } from '@/network/graphql/generated';

/** What editors tell a member who opens a part of the app for the first time. */
export function useExplainer(key: string) {
  const queries = useQueryClient();
  const { data: screens } = useGetExplainerScreenQuery({ key });
  const { data: dismissal } = useGetDismissalQuery({ key });
  const { mutateAsync: dismiss, isPending } = useDismissMutation({
    onSuccess: async ({ dismiss: dismissalByKey }) => {
      const queryKey = useGetDismissalQuery.getKey({ key });
      // An answer from before would bring the explainer back.
      await queries.cancelQueries({ queryKey });
      queries.setQueryData(queryKey, { dismissalByKey });
    },
  });
  return {
    explainer: screens?.explainerScreensWeb?.data[0]?.attributes ?? undefined,
    // Nothing flashes while it is not known yet.
    dismissed: dismissal?.dismissalByKey !== null,
    onDismiss: async () => {
      if (!isPending) await dismiss({ key });
    },
  };
}
