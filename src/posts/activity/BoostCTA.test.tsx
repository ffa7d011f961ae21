/*
 * Renders the button of a boosted post against a sandbox server with a signed-in member, and
 * watches two things: what a tap does, and how often it is counted. The analytics spy is shared by
 * all tests and is cleared before each, so a count covers one test alone.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { sandboxFor } from '../../../testing/sandboxFor';
import { BoostCTA } from './BoostCTA';

const sandbox = sandboxFor('ada');
let trackClick: jest.SpyInstance;

beforeAll(async () => {
  trackClick = jest.spyOn(serviceLocator.resolve('analytics'), 'trackClick');
});
beforeEach(() => trackClick.mockClear());

const show = (record: object) =>
  render(<BoostCTA entity={ActivityModel.create({ guid: '1', ...record })} />);
/**
 * The async act lets promise work that the tap has started, and the renders it causes, run before
 * the next expectation.
 */
const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));

test('a link opens each time, and counts once', async () => {
  const open = jest.spyOn(serviceLocator.resolve('openURL'), 'open').mockReturnValue();
  show({ goal_button_text: 8, goal_button_url: 'https://example.com/', ownerObj: { guid: '2' } });
  await press('Shop Now');
  await press('Shop Now');
  expect(open).toHaveBeenCalledTimes(2);
  expect(trackClick).toHaveBeenCalledTimes(1);
});

describe('without a link', () => {
  const ownerOf = (username: string) => {
    // The member has to exist in the sandbox: the guid goes into the path of the fault below,
    // which must match the request that the tap sends.
    const { guid } = sandbox.state.members.lookUp(username)!;
    return { guid, username };
  };

  test('it subscribes to the owner, also after the server has refused it once', async () => {
    const owner = ownerOf('kofi');
    jest.spyOn(serviceLocator.log, 'error').mockImplementation();
    sandbox.faults.add({ path: `api/v1/subscribe/${owner.guid}`, status: 400, times: 1 });
    show({ goal_button_text: 1, ownerObj: owner });
    await press('Subscribe to my channel');
    // The refusal has to be worked off first, since a disabled button would swallow the second
    // tap.
    await waitFor(() => expect(screen.getByRole('button')).toBeEnabled());
    // Two quick taps are one.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000);
    await press('Subscribe to my channel');
    expect(screen.getByRole('button', { name: 'Subscribed' })).toBeDisabled();
    expect(trackClick).toHaveBeenCalledTimes(1);
  });

  test('it asks nobody who has subscribed already', () => {
    show({ goal_button_text: 1, ownerObj: { guid: '2', subscribed: true } });
    expect(screen.toJSON()).toBeNull();
  });
});
