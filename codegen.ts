/*
 * Configures the generator to write three files from two schemas. The enumerations of the
 * network's schema get a file of their own, which the file of its operations exports again; the
 * content schema has a separate output with its own fetcher.
 */
import type { CodegenConfig } from '@graphql-codegen/cli';

const notice = {
  add: {
    content: '// Written by `npm run codegen`. Change the .graphql files instead.',
  },
};

/**
 * The operations under cms are left out because they are written against the other schema.
 */
const network = {
  schema: 'sandbox/schema.graphql',
  documents: ['src/**/*.graphql', '!src/network/cms/*'],
};

/**
 * Without "as const" the 5 and the 'Error' would widen to number and string, which the typed
 * config does not accept.
 */
const queries = { reactQueryVersion: 5, errorType: 'Error', exposeQueryKeys: true } as const;

const config: CodegenConfig = {
  generates: {
    'src/network/graphql/enumerations.ts': {
      ...network,
      plugins: [notice, 'typescript'],
      config: { onlyEnums: true, enumsAsConst: true },
    },
    'src/network/graphql/generated.ts': {
      ...network,
      plugins: [
        notice,
        // The operations bring along only the enumerations that they use.
        { add: { content: "export * from './enumerations';" } },
        'typescript-operations',
        'typescript-react-query',
      ],
      config: {
        ...queries,
        enumValues: './enumerations',
        fetcher: './gqlFetcher#gqlFetcher',
        addInfiniteQuery: true,
        exposeFetcher: true,
      },
    },
    'src/network/cms/generated.ts': {
      schema: 'sandbox/content/schema.graphql',
      documents: 'src/network/cms/operations.graphql',
      plugins: [notice, 'typescript-operations', 'typescript-react-query'],
      config: {
        ...queries,
        scalars: { DateTime: 'string' },
        fetcher: './cmsGqlFetcher#cmsGqlFetcher',
      },
    },
  },
};

export default config;
