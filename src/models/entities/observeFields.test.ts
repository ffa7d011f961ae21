/*
 * Runs models under MobX's autorun to see what observers of their fields hear, and that each model
 * keeps its values to itself. Calls are counted, since one too many means something drawn anew.
 */
import { autorun } from 'mobx';
import { ActivityModel } from './ActivityModel';
import { UserModel } from './UserModel';

test('observers hear of the fields that they read, also of those that the record lacks', () => {
  const post = ActivityModel.create({ title: 'Bread' });
  const votes = jest.fn();
  const stop = autorun(() => votes(post['thumbs:up:count']));

  post.title = 'Good bread';
  expect(votes).toHaveBeenCalledTimes(1);
  post.update({ title: 'Bread', 'thumbs:up:count': 3 });
  // Equal to what is held, so the setter returns before it reports, and the calls stay at
  // undefined and 3.
  post.update({ 'thumbs:up:count': 3 });
  expect(votes.mock.calls).toEqual([[undefined], [3]]);

  stop();
  post['thumbs:up:count'] = 4;
  expect(votes).toHaveBeenCalledTimes(2);
});

test('an update reaches observers as one change', () => {
  const post = ActivityModel.create({ title: 'a', message: 'a' });
  const texts: string[] = [];
  autorun(() => texts.push(post.title + post.message));
  post.update({ title: 'b', message: 'b' });
  expect(texts).toEqual(['aa', 'bb']);
});

test('no two models share a value', () => {
  const [one, other] = UserModel.createMany([{}, {}]);
  one!.mode = 2;
  expect(other!.mode).toBe(0);
  // Object.assign passes over the state, which is not enumerable. Were it copied, both would write
  // into one object and the first model would turn to 1.
  const copy = Object.assign(new UserModel(), one);
  copy.mode = 1;
  expect(one!.mode).toBe(2);
});

test('a list that the record has as null is empty, and any other null stays', () => {
  const channel = UserModel.create({ social_profiles: null, tags: null, mature: null });
  expect([channel.social_profiles, channel.tags, channel.mature]).toEqual([[], [], null]);
});
