/*
 * Drives the report screen in a real navigator above a post, with a sandbox server behind it, and
 * calls submit and callMutation directly where no screen is needed. Alert.alert is a mock, so
 * questions and error messages land in the same record, which confirm reads and empties. The stack
 * starts with the post below the report, so the post's text or the number of routes tells whether
 * the lists have closed. Reports, faults and alerts are emptied before each test, while the post
 * is made once for all.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteParams } from '@/frame/navigation/routes';
import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { MText } from '@/kit/typography/MText';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { UserModel } from '@/models/entities/UserModel';
import { collectToasts } from '../../../testing/collectToasts';
import { PHONE } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import ReportScreen from './ReportScreen';
import { callMutation, submit, type ReportedEntity } from './submit';

const Stack = createNativeStackNavigator<RouteParams>();
const navigation = createNavigationContainerRef<RouteParams>();
const alert = jest.spyOn(Alert, 'alert').mockImplementation();
const toasts = collectToasts();
const sandbox = sandboxFor();
let post: ActivityModel;

// With the configuration loaded beforehand the reasons are there on the first render, which lets
// most tests look for them without waiting.
beforeAll(async () => {
  await serviceLocator.resolve('config').update();
  const linus = sandbox.state.members.lookUp('linus')!.guid;
  const { guid } = sandbox.state.posts.create(linus, { message: 'Soup' });
  post = ActivityModel.create({ guid, urn: `urn:activity:${guid}` });
});
beforeEach(() => {
  sandbox.state.reports.length = 0;
  sandbox.faults.clear();
  alert.mockClear();
});

const Post = () => <MText>Soup</MText>;

/** Opens the report over the post. */
const openReport = () =>
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer
        ref={navigation}
        initialState={{
          routes: [{ name: 'Activity' }, { name: 'Report', params: { entity: post } }],
        }}
      >
        <Stack.Navigator>
          <Stack.Screen component={Post} name="Activity" />
          <Stack.Screen component={ReportScreen} name="Report" />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );

const pressSubmit = () => act(async () => fireEvent.press(screen.getByText('Submit')));

/** Presses the last button of the dialog that is open. Answers its text. */
async function confirm(): Promise<string> {
  // The last button is the one that agrees. The record is emptied before it is pressed, so that an
  // alert found afterwards can only come from the sending.
  const [, message = '', buttons = []] = alert.mock.lastCall!;
  alert.mockClear();
  await act(async () => buttons.at(-1)?.onPress?.());
  return message;
}

test.each([
  ['arrives', 200, "We've got your report"],
  ['is lost', 500, 'There was a problem'],
])('the lists close when a report %s, which names the reasons of both', async (_, status, news) => {
  openReport();
  const illegal = screen.getByText('Illegal');
  // The second tap must not push the list twice: only the last two routes are closed after
  // sending, and a third would stay above the post.
  fireEvent.press(illegal);
  fireEvent.press(illegal);
  fireEvent.press(screen.getByText('Fraud'));
  if (status === 500) sandbox.faults.add({ path: 'api/v2/moderation/report', status });
  await expect(confirm()).resolves.toMatch(/:\nIllegal\nFraud$/);

  await screen.findByText('Soup');
  // Success is told by a toast and failure by an alert, so both are searched together.
  expect([...toasts, alert.mock.lastCall?.[1]].join()).toMatch(news);
  const report = { entity_urn: post.urn, reason: '1', sub_reason: '4', note: '' };
  expect(sandbox.state.reports).toMatchObject(status === 200 ? [report] : []);
});

test('who is faster than the configuration of the network still gets its reasons', async () => {
  const { config } = serviceLocator;
  // Without settings useReasons starts out not knowing the reasons, and the screen shows that it
  // is loading instead of a list.
  config.clear();
  openReport();
  expect(screen.queryByText('Illegal')).toBeNull();
  fireEvent.press(await screen.findByText('Illegal'));
  screen.getByText('Fraud');

  config.clear();
  // A failed update ends the waiting as well, and the reasons built into the app are offered.
  jest.spyOn(config, 'update').mockRejectedValueOnce(new Error('No network'));
  openReport();
  await screen.findByText('Spam');
  // Later tests expect the configuration to be there again.
  await config.update();
});

test('who leaves while the report is sent finds only the lists closed', async () => {
  openReport();
  fireEvent.press(screen.getByText('Illegal'));
  fireEvent.press(screen.getByText('Fraud'));
  sandbox.faults.add({ path: 'api/v2/moderation/report', delay: 100 });
  // Not awaited yet, because the member has to go back while the answer is delayed.
  const sent = confirm();
  act(() => navigation.goBack());
  await sent;
  // There were three routes, and going back leaves two. Of the two lists noted before sending only
  // one is still open, so one is popped and the post remains.
  await waitFor(() => expect(navigation.getRootState()?.routes).toHaveLength(1));
  expect(sandbox.state.reports).toHaveLength(1);
});

test('a reason of the own words needs some', async () => {
  openReport();
  fireEvent.press(screen.getByText('Another reason'));
  await pressSubmit();
  expect(alert).not.toHaveBeenCalled();
  expect(toasts).toEqual([expect.stringMatching('Please explain')]);
});

test('a note that did not arrive can be sent again', async () => {
  openReport();
  fireEvent.press(screen.getByText('Another reason'));
  fireEvent.changeText(screen.getByLabelText(/^Please explain/), 'Unkind to cats');
  sandbox.faults.add({ path: 'api/v2/moderation/report', status: 500, times: 1 });
  await pressSubmit();
  await confirm();
  await waitFor(() => expect(alert.mock.lastCall?.[1]).toMatch('There was a problem'));

  // The button ignores a second press that follows too soon, so the test lets that time pass.
  await new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP));
  await pressSubmit();
  await confirm();
  // A note comes without a second reason, so only its form closes and the first list shows again.
  await screen.findByText('Illegal');
  expect(sandbox.state.reports).toMatchObject([{ reason: '11', note: 'Unkind to cats' }]);
});

test('a report whose answer is lost is not called lost', async () => {
  const reason = { value: 8 };
  // Both hand deliver the same sending as its means to find out. The fault strikes once, so the
  // repetition gets its answer and the report counts as arrived.
  for (const send of [submit, callMutation]) {
    sandbox.faults.add({ path: 'api/*', method: 'POST', loseAnswer: true, times: 1 });
    await expect(send({ entity: post, reason })).resolves.toBe(true);
  }
  expect(alert).not.toHaveBeenCalled();
});

test('who has to confirm their address first is told nothing else besides', async () => {
  const body = { must_verify: true };
  sandbox.faults.add({ path: 'api/v2/moderation/report', status: 403, body });
  // The failure counts as handled, so submit answers false without adding its own alert to the
  // toast.
  await expect(submit({ entity: post, reason: { value: 8 } })).resolves.toBe(false);
  expect(toasts).toEqual([serviceLocator.i18n.t('emailConfirm.confirm')]);
  expect(alert).not.toHaveBeenCalled();
});

test('whoever complains about a copyright is led to the page for it', () => {
  const open = jest.spyOn(serviceLocator.resolve('openURL'), 'open').mockImplementation();
  openReport();
  fireEvent.press(screen.getByText('Intellectual Property Violation'));
  expect(open).toHaveBeenCalledWith(expect.stringMatching(/^http.*\/p\/dmca$/));
  expect(alert).not.toHaveBeenCalled();

  // Whoever comes back from there at once finds the list at hand.
  fireEvent.press(screen.getByText('Illegal'));
  screen.getByText('Fraud');
});

test('posts, channels and messages are reported by their names', async () => {
  const { chats, members } = sandbox.state;
  const { guid } = members.lookUp('linus')!;
  const channel = UserModel.create({ guid, urn: `urn:user:${guid}` });
  const room = chats.create(guid, [serviceLocator.session.guid!]);
  const said = chats.send(guid, room.guid, 'Nonsense');
  // A message has the shape in which a chat lists it: its urn is the id of the node.
  const message = { node: { guid: said.guid, id: `urn:chatmessage:${said.guid}` } };
  const reason = { value: 8 };
  const entities: ReportedEntity[] = [post, channel, message];
  for (const entity of entities) {
    await expect(submit({ entity, reason })).resolves.toBe(true);
    await expect(callMutation({ entity, reason })).resolves.toBe(true);
  }
  const urns = [post.urn, channel.urn, message.node.id];
  // Every entity is reported both ways, so the reports come in pairs: the number 8 from submit,
  // and SPAM, to which the mutation maps it.
  expect(sandbox.state.reports.map(({ entity_urn, reason }) => [entity_urn, reason])).toEqual(
    urns.flatMap((urn) => [
      [urn, '8'],
      [urn, 'SPAM'],
    ]),
  );
});
