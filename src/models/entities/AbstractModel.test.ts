/*
 * Holds the models to the contract of AbstractModel: records go in through create, createMany or
 * update, child records turn into models of their own, and names that belong to an operation or a
 * getter are left alone. Later tests cover what ties a model to one list, which neither a second
 * model nor the plain copy may carry along.
 */
import { ActivityModel } from './ActivityModel';
import { BlogModel } from './BlogModel';
import { GroupModel } from './GroupModel';
import { UserModel } from './UserModel';
import '@/registerServices';

test('records become models, and models stay what they are', () => {
  const [ada] = UserModel.createMany([{ guid: '1', name: 'Ada' }]);
  expect(ada).toBeInstanceOf(UserModel);
  expect(UserModel.createMany(undefined)).toEqual([]);

  expect(UserModel.checkOrCreate(ada!)).toBe(ada);
  const blog = BlogModel.create({ guid: '2' });
  // The check is instanceof, so a subclass passes as it is. Building an ActivityModel from the
  // blog would lose its class.
  expect(ActivityModel.checkOrCreate(blog)).toBe(blog);
  expect(UserModel.checkOrCreate({ guid: '1' })).not.toBe(ada);
});

test('child records become models, and empty ones stay empty', () => {
  // assign turns the number 123 into "123" before it copies the fields. The loop over the child
  // classes skips empty values, so a null container stays null.
  const post = ActivityModel.create({
    ownerObj: { guid: '1', username: 123 },
    containerObj: null,
    revelm_object: { guid: '3', ownerObj: { guid: '4' } },
  });
  expect(post.ownerObj).toBeInstanceOf(UserModel);
  expect(post.ownerObj.username).toBe('123');
  expect(post.containerObj).toBeNull();
  expect(post.revelm_object?.ownerObj).toBeInstanceOf(UserModel);
});

test('a record cannot replace what a model does', () => {
  // JSON.parse makes "__proto__" an ordinary own field, which an object literal would not. It
  // therefore reaches the loop in assign, like any field of a server's answer.
  const record = JSON.parse(`{
    "__proto__": { "isLocked": false }, "constructor": 1, "guid": "1", "can": false, "isOwner": true,
    "text": "x", "votedUp": true, "_list": {}, "message": "Hello"
  }`) as object;
  const post = ActivityModel.create(record);
  post.update(record);
  expect(post).toBeInstanceOf(ActivityModel);
  expect(post.can('vote')).toBe(true);
  expect(post).toMatchObject({ text: 'Hello', votedUp: false, _list: null });
  expect(post.isOwner()).toBe(false);
  expect(GroupModel.create({ isMember: true }).isMember).toBe(false);
});

test('an update keeps the child models that are on the screen', () => {
  const post = ActivityModel.create({ message: 'Hello', ownerObj: { guid: '1', name: 'Ada' } });
  const { ownerObj } = post;
  post.update({
    message: '',
    ownerObj: { guid: '1', name: 'Ada L.' },
    containerObj: { guid: '5' },
  });
  expect(post.ownerObj).toBe(ownerObj);
  expect(ownerObj.name).toBe('Ada L.');
  expect(post.message).toBe('');
  expect(post.containerObj).toBeInstanceOf(GroupModel);
  expect(post.get('ownerObj.name')).toBe('Ada L.');
  // A path through a child that is not there ends in undefined and does not throw.
  expect(post.get('revelm_object.ownerObj.name')).toBeUndefined();
});

test('a model made of another has its own place on the screen', () => {
  const post = ActivityModel.create({ guid: '1' });
  post._list = { getIndex: () => 0, remove() {}, refresh() {} };
  const copy = ActivityModel.create(post);
  expect(copy).toMatchObject({ guid: '1', edited: '0', _list: null });
});

test('the plain copy holds all data and nothing of the list', () => {
  const list = { getIndex: () => 0, remove() {}, refresh() {} };
  const post = ActivityModel.create({ guid: '1', tags: ['a'], revelm_object: { guid: '2' } });
  post._list = list;
  // The setter of _list passes the list on to the quoted post, so the plain copy has to leave it
  // out at both levels.
  expect(post.revelm_object?._list).toBe(list);

  const copy = JSON.parse(JSON.stringify(post));
  expect(copy).toMatchObject({ guid: '1', tags: ['a'], edited: '0', revelm_object: { guid: '2' } });
  expect(JSON.stringify(copy)).not.toContain('list');
  expect(post.toPlainObject()['tags']).not.toBe(post.tags);
  expect(ActivityModel.create(copy).toPlainObject()).toEqual(
    expect.objectContaining({ guid: '1', tags: ['a'] }),
  );
});
