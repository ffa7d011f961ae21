/*
 * Exercises the compose store against a sandbox server whose requests and records the tests can
 * read and change. Most of it concerns three promises: the body carries the right fields, a post
 * whose answer is lost is looked for instead of being sent again, and an edit or a draft loses
 * nothing. Failures come from fault rules, added before `submit` and limited to one request, so
 * that whatever the store does next meets a working server.
 */
import { renderHook } from '@testing-library/react-native';
import { when } from 'mobx';

import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { restoreModels } from '@/models/entities/storedChanges';
import { GroupModel } from '@/models/entities/GroupModel';
import { followChanges } from '@/models/entities/viewerChanges';
import { getSingle } from '@/models/services/postsApi';
import { PermissionIntentTypeEnum, PermissionsEnum } from '@/network/graphql/enumerations';
import type { FaultRule } from '../../../sandbox/faults';
import type { PostFields } from '../../../sandbox/state/Posts';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { buildPostBody } from './buildPostBody';
import { type ComposeProps, type ComposeStore, createComposeStore } from './createComposeStore';
import { findSentPost } from './findSentPost';
import { getWriting } from './postDrafts';
import { type SupervelmOffer, ReplyType } from './SupervelmOffer';
import { useComposeStore } from './useComposeStore';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

const PATH = 'api/v3/newsfeed/activity';

// The settings have to be there before a post can be given the Zuro audience, as the case with
// null settings shows.
beforeAll(() => serviceLocator.config.update());
beforeEach(() => {
  // Empties the log in place, so that counts and `requests.at(-1)` concern the current test alone.
  sandbox.requests.length = 0;
});

const guidOf = (name: string) => sandbox.state.members.lookUp(name)!.guid;
/**
 * Takes exact matches by any author, so an older post with the same words counts too.
 */
const countPosts = (text: string) =>
  sandbox.state.posts.all().filter(({ message }) => message === text).length;
/**
 * The prefix covers the longer paths of edits as well. Looking for a lost post doesn't add to the
 * count, which is why it can stay at 1 when an answer is lost.
 */
const countSent = () => sandbox.requests.filter(({ path }) => path.startsWith(PATH)).length;

/**
 * Puts the file straight into the server's media, so that a post can refer to a picture that
 * exists without the store uploading one.
 */
function uploadPicture(): string {
  const file = { content: 'a.jpg', mime: 'image/jpeg', width: 40, height: 30 };
  return sandbox.state.media.upload(guidOf('ada'), file).guid;
}

/**
 * These media have their guid from the start and leave nothing to wait for. A made-up guid will do
 * where nothing is sent.
 */
function attach({ attachments }: ComposeStore, ...guids: string[]): void {
  for (const guid of guids) attachments.addAttachment().setMedia('image', guid);
}

function findModeratedGroup(): GroupModel {
  // Relies on ada having a moderated group in the sandbox.
  const groups = sandbox.state.groups.of(guidOf('ada'));
  return GroupModel.create(groups.find(({ moderated }) => moderated)!);
}

/**
 * Paid in cash, which is 0 in `PaymentType`; the edit below offers tokens, which are 1.
 */
const offer: SupervelmOffer = {
  channel: { guid: '1', username: 'ben', name: 'Ben' },
  payment_options: { amount: 10, payment_type: 0 },
  reply_type: ReplyType.text,
  twitter_required: false,
  terms_agreed: true,
};

// A row holds its name, what is done to a new store, and only those fields in which the body
// differs from that of an empty post.
test.each<[string, (store: ComposeStore) => void, object]>([
  [
    'a quote',
    (store) => store.setRevelmEntity(ActivityModel.create({ guid: '7' })),
    { revelm_guid: '7' },
  ],
  [
    'pictures in a group, under a licence',
    (store) => {
      store.setGroup(GroupModel.create({ guid: '5' }));
      attach(store, '1', '2');
      store.attachments.setLicense('attribution-cc');
    },
    {
      access_id: '5',
      container_guid: '5',
      attachment_guids: ['1', '2'],
      is_rich: false,
      license: 'attribution-cc',
    },
  ],
  [
    'a link with a title of its own',
    (store) => {
      // The link's meta comes after the title in the body, so in a new post the link's own title
      // wins.
      store.setTitle('Mine');
      store.embed.setMeta({ url: 'https://a.example/', title: 'Theirs' });
    },
    { url: 'https://a.example/', title: 'Theirs' },
  ],
  [
    'a post for members at a later time',
    (store) => {
      store.saveMembsershipMonetize({ urn: 'urn:tier:1' } as never);
      // Seconds and milliseconds are cut off: 10:42:37.5 is sent as 10:42:00, and in seconds
      // rather than milliseconds.
      store.setTimeCreated(Date.UTC(2027, 0, 1, 10, 42, 37, 500));
    },
    {
      paywall: true,
      wire_threshold: { support_tier: { urn: 'urn:tier:1' } },
      time_created: Date.UTC(2027, 0, 1, 10, 42) / 1000,
    },
  ],
  [
    'an offer, which takes the place of the paywall',
    (store) => {
      // The paywall is set first, to show that an offer keeps `paywall` and `wire_threshold` out
      // of the body.
      store.saveZuroMonetize();
      store.supervelmRequest = offer;
    },
    { supervelm_request: { ...offer, receiver_guid: '1', receiver_username: 'ben' } },
  ],
])('the server is sent %s', (_what, write, fields) => {
  const store = createComposeStore();
  write(store);
  // `toEqual` passes over undefined fields, but an additional one with a value fails. The row is
  // spread last, so '5' can replace the access of 2.
  expect(buildPostBody(store)).toEqual({ message: '', access_id: 2, nsfw: [], ...fields });
});

// Written tags come first, then the chosen ones that are not among them: 'two' is both and appears
// once. Of '#a#b' only 'a' counts. Five written tags and a chosen '1' are still five, but a chosen
// '6' would be the sixth, so the row expects false.
test.each<[text: string, chosen: string[], tags: string[] | false]>([
  ['#one (#two)', ['two', 'three'], ['one', 'two', 'three']],
  ['#a#b #ä #c', [], ['a', 'ä', 'c']],
  ['#1 #2 #3 #4 #5', ['1'], ['1', '2', '3', '4', '5']],
  ['#1 #2 #3 #4 #5', ['6'], false],
])('%j with %j has the tags %j', (text, chosen, tags) => {
  jest.spyOn(console, 'error').mockImplementation();
  const store = createComposeStore();
  chosen.forEach((tag) => store.addTag(tag));
  store.setText(text);
  expect(store.parseTags()).toBe(Boolean(tags));
  // A refused text leaves the tags as they were, here ['6'].
  expect(store.tags).toEqual(tags || chosen);
  // What was only written goes with the text.
  store.setText('#new');
  store.parseTags();
  // In the first row 'two' was written and chosen, so it outlives the text, while 'one' does not.
  expect(store.tags).toEqual(['new', ...chosen]);
});

// Each row brings the store into a state that has to be refused before a request is made, and
// names the toast that gives the reason.
test.each<[string, (store: ComposeStore) => void, string]>([
  ['nothing', () => {}, 'Nothing to post...'],
  [
    'too many tags',
    (store) => store.setText('#1 #2 #3 #4 #5 #6'),
    'Sorry, your post cannot contain more than 5 hashtags.',
  ],
  [
    'a medium that is still being prepared',
    (store) => store.attachments.addAttachment().setHasAttachment(true),
    'Please try again in a moment.',
  ],
  [
    'a Zuro post without a tag',
    (store) => {
      store.setText('Hi');
      store.saveZuroMonetize();
    },
    'Sorry, Zuro monetized posts must have hashtags.',
  ],
  [
    'a Zuro post with a link that only names the network',
    (store) => {
      store.setText('#hi');
      store.saveZuroMonetize();
      // The network's address stands in the query of a foreign host. A mere search for it within
      // the url would let this link pass.
      store.embed.setMeta({ url: `https://a.example/?${APP_URI}`, title: '' });
    },
    "Sorry, Zuro monetized posts mustn't have external links.",
  ],
  [
    'a Zuro post that would be open to all',
    (store) => {
      store.setText('#hi');
      // Without settings there is no support tier to lock the post with. The refusal keeps a post
      // meant for paying members from going out to everybody.
      jest.spyOn(serviceLocator.config, 'settings', 'get').mockReturnValueOnce(null);
      store.setAudience({ type: 'zuro' });
    },
    'Sorry, it looks like there was an error.',
  ],
])('does not send %s', async (_what, write, reason) => {
  jest.spyOn(console, 'error').mockImplementation();
  const store = createComposeStore();
  write(store);
  // False stands for a post that was refused beforehand; a sending that failed gives undefined.
  await expect(store.submit()).resolves.toBe(false);
  expect(toasts).toEqual([reason]);
  expect(countSent()).toBe(0);
});

// The last column tells whether the post ends up on the server, which is also the case when only
// the answer is lost.
test.each<[string, Partial<FaultRule> | undefined, boolean]>([
  ['the line is good', undefined, true],
  ['the answer is lost', { loseAnswer: true }, true],
  ['the post never arrives', { drop: true }, false],
  ['the server refuses it', { status: 400, body: { message: 'Not today' } }, false],
])('two quick taps send one post at most: %s', async (what, fault, isOut) => {
  if (fault) sandbox.faults.add({ path: PATH, times: 1, ...fault });
  const store = createComposeStore();
  store.setText(what);
  attach(store, uploadPicture());
  // The second call starts before the first has an answer, as with two quick taps.
  const [post] = await Promise.all([store.submit(), store.submit()]);
  expect(post && post.message).toBe(isOut ? what : undefined);
  expect(toasts).toHaveLength(isOut ? 0 : 1);
  // One request in each row, whatever the fault: a post without an answer is looked for, and not
  // sent a second time.
  expect([countSent(), countPosts(what)]).toEqual([1, Number(isOut)]);
  // `submit` leaves the text alone, also after a success. Emptying the store is left to a later
  // step.
  expect(store).toMatchObject({ posting: false, text: what });
});

// The row's name is the text at first, and a row may replace it or add to the post.
test.each<[string, (store: ComposeStore) => void]>([
  ['that its group has yet to approve', (store) => store.setGroup(findModeratedGroup())],
  [
    'that its group will see later',
    (store) => {
      store.setGroup(findModeratedGroup());
      store.setTimeCreated(Date.now() + 3_600_000);
    },
  ],
  [
    'that only passes another on',
    (store) => {
      const { guid } = sandbox.state.posts.create(guidOf('grace'), { message: 'Look up!' });
      store.setRevelmEntity(ActivityModel.create({ guid }));
      // Without a text the words cannot tell this post from others.
      store.setText('');
    },
  ],
  [
    'whose signs the server writes in another way',
    (store) => {
      store.setText('Tea & toast');
      const { posts } = sandbox.state;
      // The server stores `&amp;` where `&` was sent, so comparing the two strings as they are
      // would miss the post.
      const create = posts.create.bind(posts);
      jest
        .spyOn(posts, 'create')
        .mockImplementationOnce((owner, fields) =>
          create(owner, { ...fields, message: 'Tea &amp; toast' }),
        );
    },
  ],
])('a post %s is found when its answer is lost', async (what, write) => {
  const store = createComposeStore();
  store.setText(what);
  write(store);
  sandbox.faults.add({ path: PATH, times: 1, loseAnswer: true });
  await expect(store.submit()).resolves.toBeInstanceOf(ActivityModel);
  expect(toasts).toEqual([]);
});

test('a post that the server has when it breaks down has not failed', async () => {
  const { posts } = sandbox.state;
  const create = posts.create.bind(posts);
  // The post is stored before the error is thrown, so the client hears of a failure although the
  // post is there.
  jest.spyOn(posts, 'create').mockImplementationOnce((owner, fields) => {
    create(owner, fields);
    throw new Error('Nobody could be notified');
  });
  const store = createComposeStore();
  store.setText('Published');
  await expect(store.submit()).resolves.toMatchObject({ message: 'Published' });
  expect(countPosts('Published')).toBe(1);
});

test('a post that arrives after its member has heard of a failure is not sent again', async () => {
  const store = createComposeStore();
  store.setText('Late');
  sandbox.faults.add({ path: PATH, times: 1, drop: true });
  await expect(store.submit()).resolves.toBeUndefined();
  // Created by hand, as if the dropped request had reached the server late.
  const { guid } = sandbox.state.posts.create(guidOf('ada'), { message: 'Late' });
  // The second attempt finds the late post and returns it. The third finds nothing new and sends,
  // which makes two posts in all: the one created by hand and this one.
  await expect(store.submit()).resolves.toMatchObject({ guid });
  await expect(store.submit()).resolves.toMatchObject({ message: 'Late' });
  expect(countPosts('Late')).toBe(2);
});

test('a scheduled post that was on its way when the app ended is found after its time has come', async () => {
  // On its way ten minutes ago and due five minutes later, so its time passed five minutes ago.
  const sentAt = Math.floor(Date.now() / 1000) - 600;
  const time_created = sentAt + 300;
  const { guid } = sandbox.state.posts.create(guidOf('ada'), { message: 'Tea', time_created });
  const store = createComposeStore();
  store.setText('Tea');
  store.setTimeCreated(time_created * 1000);
  // The moment of sending is handed over separately, as the body doesn't contain it.
  const found = findSentPost(buildPostBody(store), sentAt);
  await expect(found).resolves.toMatchObject({ guid });
});

test('a post is found when its answer is lost, also by a phone whose clock is an hour ahead', async () => {
  const now = Math.floor(Date.now() / 1000);
  // Setting the server back by an hour is the same as a phone that runs an hour ahead. The new
  // post then seems older than the attempt to send it.
  const clock = jest.spyOn(sandbox.state, 'now').mockReturnValue(now - 3600);
  const store = createComposeStore();
  store.setText('Early');
  sandbox.faults.add({ path: PATH, times: 1, loseAnswer: true });
  await expect(store.submit()).resolves.toMatchObject({ message: 'Early' });
  clock.mockRestore();
});

// `turn` is 1 for the post that arrives and 2 for the one that is dropped. The cheer is the same
// both times; the others differ in picture, time or group.
test.each<[string, (store: ComposeStore, turn: number) => void]>([
  ['cheer', (store) => store.setText('Goal!')],
  ['picture without a word', (store) => attach(store, uploadPicture())],
  [
    'morning greeting',
    (store, turn) => {
      store.setText('Good morning');
      // A day has 86,400,000 milliseconds, so the first greeting is due tomorrow and the second
      // the day after.
      store.setTimeCreated(Date.now() + turn * 86_400_000);
    },
  ],
  [
    'call to a group',
    (store, turn) => {
      const moderated = findModeratedGroup();
      const others = sandbox.state.groups
        .of(guidOf('ada'))
        .filter(({ guid }) => guid !== moderated.guid);
      store.setText('Who is in?');
      store.setGroup(turn === 1 ? moderated : GroupModel.create(others[0]!));
    },
  ],
])('the last %s is not taken for one that never arrives', async (_what, write) => {
  const send = (turn: number) => {
    const store = createComposeStore();
    write(store, turn);
    return store.submit();
  };
  await expect(send(1)).resolves.toBeInstanceOf(ActivityModel);
  sandbox.faults.add({ path: PATH, times: 1, drop: true });
  // Taking the first post for the second would hide the loss, so undefined and a single toast are
  // expected.
  await expect(send(2)).resolves.toBeUndefined();
  expect(toasts).toHaveLength(1);
});

test('who may not upload videos is told once, and the pictures beside them are taken', async () => {
  const { config } = serviceLocator;
  // The refusal and the warning are each given for one call only, although two videos are picked.
  jest.spyOn(config, 'hasPermission').mockReturnValueOnce(false);
  jest.spyOn(config, 'getPermissionIntent').mockReturnValueOnce({
    permission_id: PermissionsEnum.CanUploadVideo,
    intent_type: PermissionIntentTypeEnum.WarningMessage,
  });
  const picked = ['video/mp4', 'video/mp4', 'image/gif'].map((mime, index) => {
    return { uri: `file:///${index}`, type: mime, mime };
  });
  const store = createComposeStore();
  await store.onMediaFromGallery(picked);
  expect(store.attachments.attachments.map(({ type }) => type)).toEqual(['image/gif']);
  expect(toasts).toHaveLength(1);
  store.attachments.clear();
});

test.each<[string, (store: ComposeStore) => void]>([
  ['the post was given up', (store) => store.clear()],
  ['it was removed', (store) => store.stopPicking()],
])('what arrives from the gallery after %s is left out', async (_, giveUp) => {
  const picked = { uri: 'file:///1.gif', type: 'image', mime: 'image/gif' };
  const gallery = jest.spyOn(serviceLocator.resolve('attachment'), 'gallery');
  gallery.mockResolvedValueOnce(picked as never);
  const store = createComposeStore();
  // Not awaited yet, because the member has to give up between the opening of the gallery and its
  // result.
  const picking = store.selectFromGallery();
  giveUp(store);
  await picking;
  expect(store.attachments).toHaveLength(0);
});

test('a post whose time has come while it was written is a new one', async () => {
  const heard = jest.fn();
  ActivityModel.events.once('newPost', heard);
  const store = createComposeStore();
  store.setText('Late');
  store.setTimeCreated(Date.now() - 60_000);
  const post = await store.submit();
  // Does what `publish` does after `submit`; this is where the new post is announced to listeners.
  store.onPost(post as ActivityModel, false);
  expect(heard).toHaveBeenCalledWith(post);
  // A time in the past is left out of the body, so the server treats the post as written now.
  expect(sandbox.requests.at(-1)?.body).not.toHaveProperty('time_created');
});

test('an answer goes out once, and only when the member is sure', async () => {
  // Collects the callbacks that would go to the confirmation screen, so the test can answer in the
  // member's place.
  const confirmations: { onConfirm: () => void; onDismiss: () => void }[] = [];
  const navigation = {
    push: (_name: string, params: (typeof confirmations)[0]) => confirmations.push(params),
    goBack: jest.fn(),
  };
  const store = createComposeStore({ navigation } as never as ComposeProps);
  store.setText('Yes');
  store.supervelmObject = sandbox.state.supervelms
    .all()
    .find(({ receiver_guid }) => receiver_guid === guidOf('ada'));
  const declined = store.submit();
  // A second tap while the question is open must not ask again. That is why `confirmations[1]`
  // belongs to the third `submit`, and the count at the end is 2.
  void store.submit();
  confirmations[0]?.onDismiss();
  await expect(declined).resolves.toBeUndefined();
  expect(countSent()).toBe(0);
  const confirmed = store.submit();
  confirmations[1]?.onConfirm();
  // The real screen also calls this when it closes after a confirmation, and it must not turn the
  // yes into a no.
  confirmations[1]?.onDismiss();
  await expect(confirmed).resolves.toMatchObject({ message: 'Yes' });
  expect([confirmations.length, countSent()]).toEqual([2, 1]);
});

describe('an edit', () => {
  // Creates a post on the server, fetches it as the app does and opens it for editing;
  // `onScreenFocused` has to run before the store is used. `before` is a copy, so later changes to
  // the record don't reach it, while `getPost` reads the current state.
  async function edit(fields: PostFields) {
    const { posts } = sandbox.state;
    const { guid } = posts.create(guidOf('ada'), fields);
    const { activity } = await getSingle(guid);
    const entity = ActivityModel.create(activity);
    const store = createComposeStore({ route: { key: '', params: { isEdit: true, entity } } });
    store.onScreenFocused();
    const before = { ...posts.get(guid) };
    return { store, entity, before, record: activity, getPost: () => posts.get(guid) };
  }

  // A function, because groups and uploads can only be looked up once the tests run, and each post
  // gets pictures of its own.
  const everything = () => ({
    message: 'Helo',
    title: 'Greeting',
    tags: ['one'],
    nsfw: [2],
    access_id: '0',
    license: 'attribution-cc',
    container_guid: sandbox.state.groups.of(guidOf('ada'))[0]!.guid,
    attachment_guids: [uploadPicture(), uploadPicture()],
    wire_threshold: { type: 'tokens', min: 3 } as const,
  });

  test.each<[string, Partial<FaultRule> | undefined]>([
    ['', undefined],
    [', also when its answer is lost', { loseAnswer: true }],
  ])('changes nothing else%s', async (_when, fault) => {
    const { store, entity, before, record, getPost } = await edit(everything());
    // Two further copies of the post: `inView` follows changes before the edit is sent,
    // `furtherDown` only afterwards. With `stored` they show that an edit reaches models created
    // at different times.
    const [inView, furtherDown] = [ActivityModel.create(record), ActivityModel.create(record)];
    const endings = [followChanges(inView)];
    if (fault) sandbox.faults.add({ path: `${PATH}/*`, times: 1, ...fault });
    store.setText('Hello');
    // `toBe` asks for the same object: the edited model is updated in place and not replaced.
    await expect(store.submit()).resolves.toBe(entity);
    expect(entity).toMatchObject({ message: 'Hello', edited: '1' });
    expect(getPost()).toEqual({
      ...before,
      message: 'Hello',
      edited: true,
      time_updated: expect.any(Number),
    });
    endings.push(followChanges(furtherDown));
    // Feeds begin with what the device had stored.
    const stored = restoreModels(() => ActivityModel.create(record));
    for (const elsewhere of [inView, furtherDown, stored]) {
      expect(elsewhere).toMatchObject({ message: 'Hello', edited: '1' });
    }
    endings.forEach((end) => end());
  });

  test('takes away what the member has emptied', async () => {
    const { store, before, getPost } = await edit(everything());
    // The title is open, so toggling closes it and leaves it empty.
    store.toggleTitle();
    store.removeTag('one');
    store.clearWireThreshold();
    await store.submit();
    // The server keeps fields that are left out, so these three arrive only if the edit sends them
    // empty. An opened paywall is stored as null.
    expect(getPost()).toMatchObject({
      ...before,
      title: '',
      tags: [],
      wire_threshold: null,
      edited: true,
      time_updated: expect.any(Number),
    });
  });

  test('gives a song without a word another title', async () => {
    const file = { content: 'a.mp3', mime: 'audio/mpeg', width: 0, height: 0 };
    const { guid } = sandbox.state.media.upload(guidOf('ada'), file);
    // The song has no message, and its file must survive a change that concerns the title alone.
    const { store, getPost } = await edit({ message: '', title: 'Rian', attachment_guids: [guid] });
    store.setTitle('Rain');
    await store.submit();
    expect(getPost()).toMatchObject({ title: 'Rain', attachment_guids: [guid] });
  });

  test('makes an offer once, also when its answer is lost', async () => {
    const { store, entity } = await edit({ message: 'Why is the sky dark?' });
    const { guid, username, name } = sandbox.state.members.lookUp('linus')!;
    store.supervelmRequest = {
      ...offer,
      channel: { guid, username, name },
      payment_options: { amount: 2, payment_type: 1 },
    };
    // The server has already made the offer when the answer is lost, so sending the edit again
    // could make a second one.
    sandbox.faults.add({ path: `${PATH}/*`, times: 1, loseAnswer: true });
    await expect(store.submit()).resolves.toBe(entity);
    const offers = sandbox.state.supervelms.all();
    expect(offers.filter(({ activity_guid }) => activity_guid === entity.guid)).toHaveLength(1);
  });

  test('corrects a tag with the text, and keeps those that were chosen beside it', async () => {
    // Four written tags and a chosen one reach the limit of five. '5' fits in only if '4' goes
    // with the old text; keeping it would make six.
    const tags = ['1', '2', '3', '4', 'chosen'];
    const { store, getPost } = await edit({ message: '#1 #2 #3 #4', tags });
    store.setText('#1 #2 #3 #5');
    await store.submit();
    expect(getPost().tags).toEqual(['1', '2', '3', '5', 'chosen']);
  });

  test('begins with the words as they were typed, which are nothing new', () => {
    const entity = ActivityModel.create({
      guid: '6',
      message: 'You &amp; I',
      title: 'It&#39;s us',
    });
    const store = createComposeStore({ route: { key: '', params: { isEdit: true, entity } } });
    store.onScreenFocused();
    expect([store.text, store.title]).toEqual(['You & I', "It's us"]);
    // Undefined means that there is nothing to lose, so no question is asked on leaving.
    expect(getWriting(store)).toBeUndefined();
  });

  // For an edit `getWriting` compares only text and title, so `isUnchanged` has to notice these
  // four changes itself.
  test.each<[string, (store: ComposeStore) => void]>([
    ['a tag', (store) => void store.addTag('two')],
    ['a warning', (store) => store.toggleNsfw(1)],
    ['the licence', ({ attachments }) => attachments.setLicense('publicdomaincco')],
    ['a pasted picture', (store) => attach(store, '1')],
  ])('has changed nothing before %s', async (_what, change) => {
    const { store } = await edit(everything());
    expect(store.isUnchanged()).toBe(true);
    change(store);
    expect(store.isUnchanged()).toBe(false);
  });

  test('gives a link the title that the member has written', async () => {
    const link = {
      perma_url: 'https://a.example/',
      title: 'Theirs',
      description: '',
      thumbnail_src: '',
    };
    const { store, getPost } = await edit({ message: 'Look', link });
    expect([store.title, store.embed.meta?.title]).toEqual(['Theirs', 'Theirs']);
    store.setTitle('Mine');
    await store.submit();
    // The title among the edit fields follows the link's meta in the body, so here the member's
    // own wins, unlike in a new post.
    expect(getPost().link).toEqual({ ...link, title: 'Mine' });
  });

  test('gives another link the title of its own', async () => {
    const link = { perma_url: 'https://a.example/', description: '', thumbnail_src: '' };
    const { store, getPost } = await edit({ message: 'Look', link: { ...link, title: 'Theirs' } });
    // The title is still 'Theirs' from the old link. It is therefore not sent beside the new link,
    // and 'Others' stands.
    store.embed.setMeta({ url: 'https://b.example/', title: 'Others' });
    await store.submit();
    expect(getPost().link).toMatchObject({ perma_url: 'https://b.example/', title: 'Others' });
  });
});

test('what was written comes back at the place where it was, until it is given up', () => {
  // Each call makes a new store, as opening the composer again does, so whatever it shows was kept
  // outside the store. The params decide which draft comes back.
  const open = (params?: object) => {
    const store = createComposeStore({ route: { key: '', params } });
    store.onScreenFocused();
    return store;
  };
  const quote = { isRevelm: true, entity: ActivityModel.create({ guid: '3' }) };
  const first = open();
  first.setText('Draft #tow');
  first.addTag('one');
  first.parseTags();
  first.setAccessId(0);
  first.setGroup(GroupModel.create({ guid: '5' }));
  attach(first, uploadPicture());
  open(quote).setText('Quote');
  expect(open(quote).text).toBe('Quote');
  // Writing to a chosen channel begins empty, although a draft without params exists.
  expect(open({ supervelmTargetChannel: { guid: '4' } }).text).toBe('');
  const second = open();
  expect(second).toMatchObject({
    text: 'Draft #tow',
    accessId: 0,
    group: { guid: '5' },
    attachments: { length: 1, isPending: false },
  });
  second.setText('Draft #two');
  second.parseTags();
  // 'tow' came from the text and goes with its correction, while the chosen 'one' stays. The two
  // kinds are still told apart after the draft has been restored.
  expect(second.tags).toEqual(['two', 'one']);
  second.clear(false);
  expect(open().text).toBe('');

  open({ text: 'From a link' }).setText('From a link, and more');
  expect(open(quote).text).toBe('Quote');
  // The plain composer has no draft of its own left and takes up the one that was begun from a
  // link, but not the quote's.
  const third = open();
  expect(third.text).toBe('From a link, and more');
  third.clear();
  // Once given up, the text is gone at both places, and a link brings nothing but its own words.
  expect([open().text, open({ text: 'Link' }).text]).toEqual(['', 'Link']);
});

test('a post that was on its way when the app ended is looked for until the server answers', async () => {
  const open = () => {
    const store = createComposeStore();
    store.onScreenFocused();
    return store;
  };
  const sentAt = Math.floor(Date.now() / 1000) - 600;
  const group = GroupModel.create(sandbox.state.groups.of(guidOf('ada'))[0]!);
  const fields = { message: 'Tea', container_guid: group.guid, time_created: sentAt };
  sandbox.state.posts.create(guidOf('ada'), fields);
  const sent = open();
  sent.setText('Tea');
  sent.setGroup(group);
  // Nothing is sent here. The store is only marked as posting since ten minutes ago, which is how
  // an app that ended too early leaves it.
  sent.setPosting(true, sentAt);
  // Ends once more before there is an answer.
  expect(open().posting).toBe(true);
  const store = open();
  // The search ends when the server shows the post, and the empty text tells that the draft has
  // gone with it.
  await when(() => !store.posting);
  expect(store.text).toBe('');
});

test('a post on its way is not begun anew after another was written', () => {
  // Another key means another opening of the composer.
  const open = (key: string, params?: object) =>
    renderHook(() => useComposeStore({ route: { key, params } })).result.current;
  const sent = open('1');
  sent.setText('On its way');
  sent.setPosting(true);
  open('2', { supervelmTargetChannel: { guid: '4' } });
  // `toBe` asks for the very store that is sending, and not for a new one filled from the draft.
  expect(open('3')).toBe(sent);
  sent.clear();
  expect(open('4')).not.toBe(sent);
});

test('who drops an offer is back at what they have written, or out of the composer', () => {
  const navigate = jest.fn();
  const openForOffer = () => {
    const props = {
      navigation: { navigate, setParams() {} },
      route: { key: '', params: { createMode: 'supervelm' } },
    };
    const store = createComposeStore(props as never as ComposeProps);
    store.onScreenFocused();
    return store;
  };
  openForOffer().setText('Half a thought');
  openForOffer().clear();
  // At the first opening nothing is written, so dropping the offer closes the composer. The second
  // finds 'Half a thought' and returns to it.
  const leaves = navigate.mock.calls.map(([, params]) => params.closeComposerOnClear);
  expect(leaves).toEqual([true, false]);
});
