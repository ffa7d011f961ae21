/*
 * Puts the GraphQL server together from the schema file and the resolvers of each folder. A
 * request arrives with its Asker as context; withoutRoot drops the unused parent, so a resolver
 * gets its arguments and the asker. Errors pass through one filter before they leave.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { mapValues } from 'es-toolkit/object/mapValues';
import { GraphQLError } from 'graphql';
import { createSchema, createYoga, maskError, type YogaServerInstance } from 'graphql-yoga';

import type { Member } from './data/records';
import type { NetworkConfig } from './networkConfig';
import type { Presenter } from './Presenter';
import { authResolvers } from './resolvers/auth';
import { boostResolvers } from './resolvers/boosts';
import { channelResolvers } from './resolvers/channels';
import { chatResolvers } from './resolvers/chat';
import { feedResolvers } from './resolvers/feeds';
import { frameResolvers } from './resolvers/frame';
import { postResolvers } from './resolvers/posts';
import { settingsResolvers } from './resolvers/settings';
import { walletResolvers } from './resolvers/wallet';
import type { SandboxState } from './state';
import { Refusal } from './state/Refusal';

/** Who asks; the server has found it out before a request gets here. */
export interface Asker {
  member: Member | null;
  present: Presenter;
}

/**
 * With `never` as the type of the arguments, functions that each expect arguments of their own
 * shape all fit in one record.
 */
type Fields = Record<string, (args: never, asker: Asker) => unknown>;

/** What the folders answer: a function for each field of the two root types. */
interface Resolvers {
  Query?: Fields;
  Mutation?: Fields;
}

export function createGraphQL(
  state: SandboxState,
  network: NetworkConfig,
): YogaServerInstance<Asker, object> {
  const folders: Resolvers[] = [
    authResolvers(state),
    boostResolvers(state),
    channelResolvers(state),
    chatResolvers(state, network),
    feedResolvers(state),
    frameResolvers,
    postResolvers(state),
    settingsResolvers(state),
    walletResolvers(state),
  ];
  return createYoga<Asker>({
    graphqlEndpoint: '/api/graphql',
    graphiql: false,
    landingPage: false,
    schema: createSchema<Asker>({
      typeDefs: readFileSync(join(__dirname, 'schema.graphql'), 'utf8'),
      resolvers: folders.map((folder) => mapValues(folder as Required<Resolvers>, withoutRoot)),
    }),
    maskedErrors: {
      // A Refusal thrown in a resolver arrives wrapped in a GraphQLError, as its originalError,
      // and goes out with its own message. Other errors are left to Yoga's masking, which hides
      // unexpected ones behind a general text.
      maskError: (error, message, isDev) =>
        error instanceof GraphQLError && error.originalError instanceof Refusal
          ? error
          : maskError(error, message, isDev),
    },
  });
}

/** The root fields have no parent that their functions could make use of. */
function withoutRoot(fields: Fields) {
  // A folder without mutations is no problem despite the cast to Required: the outer mapValues
  // visits just the keys that exist, so `fields` is not undefined here.
  return mapValues(
    fields,
    (answer) => (_root: unknown, args: never, asker: Asker) => answer(args, asker),
  );
}
