/*
 * Finds a real post for each specimen in a feed of the sandbox and draws them all in one list.
 * `makePosts` fetches once and does the choosing and changing, and the screen only draws what the
 * query returns. A specimen with no match keeps its label, which then says so, and each post has
 * its own error boundary, so one that fails to draw leaves the others standing.
 */
import { useQuery } from '@tanstack/react-query';
import { ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { ErrorBoundary } from '@/kit/errors/ErrorBoundary';
import { Screen } from '@/kit/screens/Screen';
import { B3 } from '@/kit/typography/texts';
import { ActivityModel } from '@/models/entities/ActivityModel';
import type { EntityRecord } from '@/models/entities/records';

import { Activity } from '../activity/Activity';
import { SPECIMENS } from './specimens';

/** Posts of every kind, one below the other. */
export default function PostsShowcaseScreen({ navigation }: RouteScreenProps<'MainFeed'>) {
  const { data: posts } = useQuery({ queryKey: ['posts showcase'], queryFn: makePosts });
  return (
    <Screen safe>
      <ScrollView>
        {posts?.map(({ name, entity, props }) => (
          <ErrorBoundary key={name}>
            <B3 color="secondary" horizontal="L" top="L" vertical="S">
              {entity ? name : `${name}: none in the sandbox`}
            </B3>
            {entity && <Activity {...props} entity={entity} navigation={navigation} />}
          </ErrorBoundary>
        ))}
      </ScrollView>
    </Screen>
  );
}

async function makePosts() {
  const { api } = serviceLocator;
  const { entities } = await api.get<{ entities: EntityRecord[] }>('api/v2/feeds/global/top/all', {
    limit: 500,
  });
  // The conditions are written against the model, so each record is made into one just to be
  // asked. The first match in the order of the feed wins, and the plain record is returned so that
  // it can still be changed.
  const findRecord = (is: (post: ActivityModel) => boolean) =>
    entities.find((record) => is(ActivityModel.create(record)));

  return SPECIMENS.map(({ name, is, change, props }) => {
    const record = findRecord(is);
    // Without a match nothing is changed. When the change asks for a second post that the feed
    // lacks, it gets the first one back, so it always has a record to work with.
    const changes = record && change?.(record, (wanted) => findRecord(wanted) ?? record);
    // The changes come last in order to override the record, and a specimen without any spreads
    // undefined, which adds nothing.
    return { name, props, entity: record && ActivityModel.create({ ...record, ...changes }) };
  });
}
