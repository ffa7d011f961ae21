import type { CodegenConfig } from '@graphql-codegen/cli';

const notice = {
  add: {
    content: '// Written by `npm run codegen`. Change the .graphql files instead.',
  },
};

const config: CodegenConfig = {
  schema: 'sandbox/schema.graphql',
  documents: 'src/**/*.graphql',
  generates: {
    'src/network/graphql/enumerations.ts': {
      plugins: [notice, 'typescript'],
      config: { onlyEnums: true, enumsAsConst: true },
    },
    'src/network/graphql/generated.ts': {
      plugins: [
        notice,
        // The operations bring along only the enumerations that they use.
        { add: { content: "export * from './enumerations';" } },
        'typescript-operations',
        'typescript-react-query',
      ],
      config: {
        enumValues: './enumerations',
        reactQueryVersion: 5,
        errorType: 'Error',
        fetcher: './gqlFetcher#gqlFetcher',
        addInfiniteQuery: true,
        exposeFetcher: true,
        exposeQueryKeys: true,
      },
    },
  },
};

export default config;
