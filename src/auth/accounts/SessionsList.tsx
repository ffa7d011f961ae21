import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { LoggedUserItem } from './LoggedUserItem';

/** A row for each account, in the order in which they were added. */
export const SessionsList = observer(function SessionsList() {
  return serviceLocator.session
    .getSessions()
    .map(({ user }) => <LoggedUserItem key={user.guid} user={user} />);
});
