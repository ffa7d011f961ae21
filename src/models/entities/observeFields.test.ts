import { autorun } from 'mobx';
import { ActivityModel } from './ActivityModel';
import { GroupModel } from './GroupModel';
import { UserModel } from './UserModel';

test('observers hear of the fields that they read, also of those that the record lacks', () => {
  const group = GroupModel.create({ name: 'Bread' });
  const members = jest.fn();
  const stop = autorun(() => members(group['members:count']));

  group.name = 'Good bread';
  expect(members).toHaveBeenCalledTimes(1);
  group.update({ name: 'Bread', 'members:count': 3 });
  group.update({ 'members:count': 3 });
  expect(members.mock.calls).toEqual([[undefined], [3]]);

  stop();
  group['members:count'] = 4;
  expect(members).toHaveBeenCalledTimes(2);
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
  const copy = Object.assign(new UserModel(), one);
  copy.mode = 1;
  expect(one!.mode).toBe(2);
});
