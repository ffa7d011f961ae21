/*
 * Answers a small GraphQL API and serves four onboarding pictures from fixed texts held in memory.
 * A query goes from the Fastify route through the resolvers to toEntries, and comes back as JSON
 * text. Both routes are registered with access "none", so the guard never looks up who asks.
 */
import { readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

import type { FastifyInstance } from 'fastify';
import { createSchema, createYoga } from 'graphql-yoga';

import { explainers, offers, onboarding, pages } from './texts';

const PICTURES = join(__dirname, '../../assets/images');

interface Filter<Field extends string> {
  filters?: Record<Field, { eq?: string }>;
}

/** The server that holds what editors write. It does not know the network's members. */
export function addContentServer(app: FastifyInstance): void {
  const open = { config: { access: 'none' } } as const;
  const graphql = createYoga({
    graphqlEndpoint: '/graphql',
    graphiql: false,
    landingPage: false,
    schema: createSchema({
      typeDefs: readFileSync(join(__dirname, 'schema.graphql'), 'utf8'),
      resolvers: {
        Query: {
          topbarAlert: () => ({ data: null }),
          // The slug must match exactly. Without a filter the comparison is against undefined, so
          // the answer is an empty list, not every page.
          auxPages: (_: unknown, { filters }: Filter<'slug'>) =>
            toEntries(pages.filter(({ slug }) => slug === filters?.slug.eq)),
          explainerScreensWeb: (_: unknown, { filters }: Filter<'key'>) =>
            toEntries(explainers.filter(({ key }) => key === filters?.key.eq)),
          onboardingV5Versions: () => toEntries([onboarding]),
          upgradePages: () => toEntries(offers),
        },
      },
    }),
  });

  app.post('/graphql', open, async (request, reply) => {
    const response = await graphql.handleNodeRequestAndResponse(request, reply, {});
    return reply
      .code(response.status)
      .type('application/json')
      .send(await response.text());
  });

  // The pattern admits one digit from 1 to 4, so nothing else ends up in the file path below.
  app.get<{ Params: { number: string } }>(
    '/uploads/onboarding:number(^[1-4]$).svg',
    open,
    async ({ params }, reply) =>
      reply
        .type('image/svg+xml')
        .send(await readFile(`${PICTURES}/onboarding${params.number}.svg`)),
  );
}

/**
 * Wraps records the way the queries nest them: data, then one attributes object each.
 */
const toEntries = (records: object[]) => ({ data: records.map((attributes) => ({ attributes })) });
