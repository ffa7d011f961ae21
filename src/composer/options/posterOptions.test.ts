/*
 * Submits posts to the sandbox with two options set at a time, and compares the stored record with
 * what both should give. The table holds how an option is chosen in the store and which fields the
 * server should then have. One test runs for each option, and its loop pairs that option with all
 * entries, itself included.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { GroupModel } from '@/models/entities/GroupModel';
import type { Activity } from '../../../sandbox/data/records';
import { sandboxFor } from '../../../testing/sandboxFor';
import { type ComposeStore, createComposeStore } from '../store/createComposeStore';

const sandbox = sandboxFor('ines');

beforeAll(() => serviceLocator.config.update());

/**
 * Functions, so that the sandbox is read while a test runs and not while the table is built.
 */
const guid = () => sandbox.state.members.lookUp('ines')!.guid;
const getTier = () => sandbox.state.tiers.of(guid())[0]!;
const getGroup = () => sandbox.state.groups.of(guid())[0]!;
/**
 * Seconds, cut to a full minute: a clock at 90_500 ms gives 60 + 86_400 = 86_460. The case with a
 * later time adds 20 seconds to this and expects them to be gone from the post.
 */
const tomorrow = Math.floor(Date.now() / 60_000) * 60 + 86_400;

/**
 * A name, the choice in the store, and the fields expected on the server.
 */
type Option = [name: string, (store: ComposeStore) => unknown, () => Partial<Activity>];

/** What comes later in the list has the last word on a field that both set. */
const options: Option[] = [
  ['a tag', (store) => store.addTag('oven'), () => ({ tags: ['bread', 'oven'] })],
  [
    'two reasons to hide it',
    (store) => [3, 1].forEach((reason) => store.toggleNsfw(reason)),
    () => ({ nsfw: [3, 1] }),
  ],
  [
    'a later time',
    (store) => store.setTimeCreated(tomorrow * 1000 + 20_000),
    () => ({ time_created: tomorrow }),
  ],
  [
    'a licence',
    (store) => store.attachments.setLicense('attribution-cc'),
    () => ({ license: 'attribution-cc' }),
  ],
  ['a visibility', (store) => store.setAccessId(0), () => ({ access_id: '0' })],
  [
    'the audience that has the plan',
    (store) => store.setAudience({ type: 'zuro' }),
    () => {
      // The choice names just a type, so the expected tier has to be looked up by the urn that the
      // network gives for it.
      const { support_tier_urn } = sandbox.network.zuro;
      return { wire_threshold: { support_tier: sandbox.state.tiers.getByUrn(support_tier_urn) } };
    },
  ],
  [
    'members as its audience',
    (store) => store.saveMembsershipMonetize(getTier()),
    () => ({ wire_threshold: { support_tier: getTier() } }),
  ],
  [
    'a group as its audience',
    (store) => store.setGroup(GroupModel.create({ guid: getGroup().guid })),
    () => ({
      container_guid: getGroup().guid,
      access_id: getGroup().guid,
      wire_threshold: null,
    }),
  ],
];

/**
 * What a post has when nothing is chosen; its one tag comes from the text.
 */
const usual: Partial<Activity> = {
  message: 'Fresh #bread',
  tags: ['bread'],
  nsfw: [],
  license: 'all-rights-reserved',
  access_id: '2',
  wire_threshold: null,
  container_guid: null,
};

test.each(options)('a post with %s reaches the server so, whatever else it has', async (...one) => {
  for (const other of options) {
    const store = createComposeStore();
    store.setText('Fresh #bread');
    const file = { content: 'a.jpg', mime: 'image/jpeg', width: 40, height: 30 };
    const picture = sandbox.state.media.upload(guid(), file);
    store.attachments.addAttachment().setMedia('image', picture.guid);

    // Filtering keeps the order of the list, whichever option the test is about, so choices and
    // expected fields are applied alike. With 'a visibility' and the group, the group comes later
    // and access_id is its guid, not '0'. An option paired with itself is applied once.
    const both = options.filter((option) => option[0] === one[0] || option === other);
    both.forEach(([, choose]) => choose(store));
    const post = await store.submit();
    expect(sandbox.state.posts.get((post || { guid: '' }).guid)).toMatchObject(
      Object.assign({}, usual, ...both.map(([, , getFields]) => getFields())),
    );
  }
});
