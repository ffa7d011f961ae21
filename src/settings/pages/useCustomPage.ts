/*
 * Fetches a policy by its type and settles what a screen can use of it: a text that is always
 * filled in, and an external link that is null unless it is a web address.
 */
import { isWebAddress } from '@/foundation/text/isWebAddress';
import { useGetCustomPageQuery } from '@/network/graphql/generated';

import { DEFAULT_COMMUNITY_GUIDELINES_CONTENT } from './communityGuidelines';

export enum CustomPageType {
  PRIVACY_POLICY = 'privacy_policy',
  TERMS_OF_SERVICE = 'terms',
  COMMUNITY_GUIDELINES = 'community_guidelines',
}

/** What a page says until somebody has written it. */
export const getDefault = (pageType?: CustomPageType) =>
  pageType === CustomPageType.COMMUNITY_GUIDELINES
    ? DEFAULT_COMMUNITY_GUIDELINES_CONTENT
    : 'Coming soon...';

/** A policy that the network's administrators write, or keep elsewhere. */
export function useCustomPage(pageType?: CustomPageType) {
  // Without a type the query stays disabled.
  const { data, isLoading, error } = useGetCustomPageQuery(
    { pageType: pageType ?? '' },
    { enabled: pageType !== undefined },
  );
  const page = data?.customPage;
  // `||` lets an empty text fall through as `null` does: terms with neither content nor default
  // read 'Coming soon...'.
  const customPage = page
    ? {
        content: page.content || page.defaultContent || getDefault(pageType),
        externalLink: isWebAddress(page.externalLink ?? '') ? page.externalLink : null,
      }
    : null;
  return { customPage, isLoading, error };
}
