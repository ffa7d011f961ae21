// Written by `npm run codegen`. Change the .graphql files instead.
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
import { DocumentTypeDecoration } from '@graphql-typed-document-node/core';
import { useQuery, UseQueryOptions } from '@tanstack/react-query';
import { cmsGqlFetcher } from './cmsGqlFetcher';
/**
 * A row of the upgrade page names its card with one of these, or with null.
 */
export type Enum_Upgradepage_Cardid =
  | 'hero'
  | 'networks'
  | 'pro'
  | 'zuro';

export type Enum_Upgradepage_Iconsource =
  | 'material'
  | 'svg';

export type Enum_Upgradepage_Rowtype =
  | 'bullet'
  | 'linkText'
  | 'price'
  | 'title';

/**
 * Takes no variables: any key would have to hold a never, so only an empty object passes the type
 * check.
 */
export type RemoteBannerQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * A single entry and not a list. The alert, its data and its attributes can each be null, so a
 * reader has to check all three layers before the message.
 */
export type RemoteBannerQuery = { topbarAlert: { data: { id: string | null, attributes: { message: string, enabled: boolean | null, url: string | null, identifier: string, onlyDisplayAfter: string | null } | null } | null } | null };

export type AuxPagesQueryVariables = Exact<{
  path: string;
}>;


/**
 * The filter by slug still answers with a list, which is empty when no page has that path. Readers
 * take the first entry and must allow for its absence.
 */
export type AuxPagesQuery = { auxPages: { data: Array<{ attributes: { h1: string | null, body: string | null, slug: string, updatedAt: string | null } | null }> } | null };

export type GetExplainerScreenQueryVariables = Exact<{
  key: string;
}>;


/**
 * Both the list of sections and each entry in it may be null, as may the button, so a screen has
 * to be able to do without them.
 */
export type GetExplainerScreenQuery = { explainerScreensWeb: { data: Array<{ attributes: { key: string, triggerRoute: string | null, title: string, subtitle: string | null, section: Array<{ icon: string | null, title: string | null, description: string | null } | null> | null, continueButton: { text: string, dataRef: string | null } | null } | null }> } | null };

export type GetOnboardingV5VersionsQueryVariables = Exact<{ [key: string]: never; }>;


export type GetOnboardingV5VersionsQuery = { onboardingV5Versions: { data: Array<{ attributes: { publishedAt: string | null, steps: Array<{ id: string, title: string, description: string, radioSurveyQuestion: string | null, carousel: Array<{ title: string, media: { data: { attributes: { url: string, height: number | null, width: number | null } | null } | null } | null } | null> | null, radioSurvey: Array<{ id: string, optionTitle: string, optionDescription: string | null, optionKey: string } | null> | null } | null> } | null }> } | null };

export type UpgradePageQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * The rows come as one flat list. Which card a row belongs to stands only in its cardId, so
 * grouping is left to the reader.
 */
export type UpgradePageQuery = { upgradePages: { data: Array<{ attributes: { cardId: Enum_Upgradepage_Cardid | null, rowType: Enum_Upgradepage_Rowtype | null, displayText: string | null, iconId: string | null, iconSource: Enum_Upgradepage_Iconsource | null } | null }> } | null };


/**
 * A query text that carries the types of its result and its variables along. At run time it is a
 * String object and not a primitive, so typeof gives 'object' and === compares identity. Call
 * toString() for the plain text, as cmsGqlFetcher does when it builds the request body.
 */
export class TypedDocumentString<TResult, TVariables>
  extends String
  implements DocumentTypeDecoration<TResult, TVariables>
{
  /**
   * Never assigned: it exists for the type checker alone, which infers the result and the
   * variables from it.
   */
  __apiType?: NonNullable<DocumentTypeDecoration<TResult, TVariables>['__apiType']>;
  /**
   * The primitive text, kept beside the String object so that toString() can hand it out with the
   * narrower type.
   */
  private value: string;
  public __meta__?: Record<string, any> | undefined;

  constructor(value: string, __meta__?: Record<string, any> | undefined) {
    super(value);
    this.value = value;
    this.__meta__ = __meta__;
  }

  /**
   * Gives the bare text at run time. The return type adds the decoration, so the types of result
   * and variables are not lost with the wrapper.
   */
  override toString(): string & DocumentTypeDecoration<TResult, TVariables> {
    return this.value;
  }
}

/**
 * The fields asked for here must match RemoteBannerQuery. The fetcher takes the reply for that
 * type without checking it, so a difference would show only at run time.
 */
export const RemoteBannerDocument = new TypedDocumentString(`
    query RemoteBanner {
  topbarAlert {
    data {
      id
      attributes {
        message
        enabled
        url
        identifier
        onlyDisplayAfter
      }
    }
  }
}
    `);

/**
 * TData differs from the query's own type when a select in the options reshapes the result. The
 * queryKey is taken out of the options and put back as optional, because the hook supplies one
 * itself.
 */
export const useRemoteBannerQuery = <
      TData = RemoteBannerQuery,
      TError = Error
    >(
      variables?: RemoteBannerQueryVariables,
      options?: Omit<UseQueryOptions<RemoteBannerQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<RemoteBannerQuery, TError, TData>['queryKey'] }
    ) => {
    
    // The options are spread last, so a queryKey or queryFn from the caller replaces the one here,
    // and getKey no longer finds an entry stored under another key. The fetcher is prepared at
    // each render, but it sends nothing until the query runs. If the reply lists errors it throws,
    // and the query fails with the first message.
    return useQuery<RemoteBannerQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['RemoteBanner'] : ['RemoteBanner', variables],
    queryFn: cmsGqlFetcher<RemoteBannerQuery, RemoteBannerQueryVariables>(RemoteBannerDocument, variables),
    ...options
  }
    )};

// Gives the key that the hook uses by default, for reading or invalidating the cached entry from
// elsewhere. Undefined gives ['RemoteBanner'] but an empty object gives ['RemoteBanner', {}],
// which is a separate entry.
useRemoteBannerQuery.getKey = (variables?: RemoteBannerQueryVariables) => variables === undefined ? ['RemoteBanner'] : ['RemoteBanner', variables];

/**
 * The path is compared with the slug for equality, so a part of a slug finds nothing.
 */
export const AuxPagesDocument = new TypedDocumentString(`
    query AuxPages($path: String!) {
  auxPages(filters: {slug: {eq: $path}}) {
    data {
      attributes {
        h1
        body
        slug
        updatedAt
      }
    }
  }
}
    `);

/**
 * The variables are required here, since the query declares $path as String! and the server would
 * refuse it without one.
 */
export const useAuxPagesQuery = <
      TData = AuxPagesQuery,
      TError = Error
    >(
      variables: AuxPagesQueryVariables,
      options?: Omit<UseQueryOptions<AuxPagesQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<AuxPagesQuery, TError, TData>['queryKey'] }
    ) => {
    
    // The variables are part of the key, so each path is cached on its own: { path: 'terms' } is
    // kept under ['AuxPages', { path: 'terms' }].
    return useQuery<AuxPagesQuery, TError, TData>(
      {
    queryKey: ['AuxPages', variables],
    queryFn: cmsGqlFetcher<AuxPagesQuery, AuxPagesQueryVariables>(AuxPagesDocument, variables),
    ...options
  }
    )};

// A new object with the same path still finds the entry, because the query client compares keys by
// their content.
useAuxPagesQuery.getKey = (variables: AuxPagesQueryVariables) => ['AuxPages', variables];

export const GetExplainerScreenDocument = new TypedDocumentString(`
    query GetExplainerScreen($key: String!) {
  explainerScreensWeb(filters: {key: {eq: $key}}) {
    data {
      attributes {
        key
        triggerRoute
        title
        subtitle
        section {
          icon
          title
          description
        }
        continueButton {
          text
          dataRef
        }
      }
    }
  }
}
    `);

/**
 * A change of the key in the variables makes this another query with its own cache entry, not a
 * refetch of the one before.
 */
export const useGetExplainerScreenQuery = <
      TData = GetExplainerScreenQuery,
      TError = Error
    >(
      variables: GetExplainerScreenQueryVariables,
      options?: Omit<UseQueryOptions<GetExplainerScreenQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetExplainerScreenQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useQuery<GetExplainerScreenQuery, TError, TData>(
      {
    queryKey: ['GetExplainerScreen', variables],
    queryFn: cmsGqlFetcher<GetExplainerScreenQuery, GetExplainerScreenQueryVariables>(GetExplainerScreenDocument, variables),
    ...options
  }
    )};

useGetExplainerScreenQuery.getKey = (variables: GetExplainerScreenQueryVariables) => ['GetExplainerScreen', variables];

/**
 * The steps are read through an inline fragment, so only entries of that component type bring
 * fields.
 */
export const GetOnboardingV5VersionsDocument = new TypedDocumentString(`
    query GetOnboardingV5Versions {
  onboardingV5Versions {
    data {
      attributes {
        publishedAt
        steps {
          ... on ComponentOnboardingV5OnboardingStep {
            id
            carousel {
              title
              media {
                data {
                  attributes {
                    url
                    height
                    width
                  }
                }
              }
            }
            title
            description
            radioSurveyQuestion
            radioSurvey {
              id
              optionTitle
              optionDescription
              optionKey
            }
          }
        }
      }
    }
  }
}
    `);

export const useGetOnboardingV5VersionsQuery = <
      TData = GetOnboardingV5VersionsQuery,
      TError = Error
    >(
      variables?: GetOnboardingV5VersionsQueryVariables,
      options?: Omit<UseQueryOptions<GetOnboardingV5VersionsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetOnboardingV5VersionsQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useQuery<GetOnboardingV5VersionsQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['GetOnboardingV5Versions'] : ['GetOnboardingV5Versions', variables],
    queryFn: cmsGqlFetcher<GetOnboardingV5VersionsQuery, GetOnboardingV5VersionsQueryVariables>(GetOnboardingV5VersionsDocument, variables),
    ...options
  }
    )};

useGetOnboardingV5VersionsQuery.getKey = (variables?: GetOnboardingV5VersionsQueryVariables) => variables === undefined ? ['GetOnboardingV5Versions'] : ['GetOnboardingV5Versions', variables];

/**
 * The sort runs over all cards together, so their rows may come mixed: orders 1 and 2 of one card
 * and 1 of another arrive as 1, 1, 2. Grouping by cardId in the order received keeps each card
 * sorted. The limit also counts all cards together, and rows past the thirtieth in that order are
 * left out.
 */
export const UpgradePageDocument = new TypedDocumentString(`
    query UpgradePage {
  upgradePages(sort: ["bulletOrderWithinCard:ASC"], pagination: {limit: 30}) {
    data {
      attributes {
        cardId
        rowType
        displayText
        iconId
        iconSource
      }
    }
  }
}
    `);

export const useUpgradePageQuery = <
      TData = UpgradePageQuery,
      TError = Error
    >(
      variables?: UpgradePageQueryVariables,
      options?: Omit<UseQueryOptions<UpgradePageQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<UpgradePageQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useQuery<UpgradePageQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['UpgradePage'] : ['UpgradePage', variables],
    queryFn: cmsGqlFetcher<UpgradePageQuery, UpgradePageQueryVariables>(UpgradePageDocument, variables),
    ...options
  }
    )};

// Without variables the key is the bare name, which as a prefix also matches the keys with
// variables when queries are invalidated.
useUpgradePageQuery.getKey = (variables?: UpgradePageQueryVariables) => variables === undefined ? ['UpgradePage'] : ['UpgradePage', variables];
