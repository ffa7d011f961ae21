import '@/registerServices';
import { createConfirmationStore } from './createConfirmationStore';

const onConfirm = jest.fn(async () => undefined);
const onCancel = jest.fn();
const close = jest.fn();

beforeEach(() => jest.clearAllMocks());

const open = (oldCode?: string) => createConfirmationStore({ onConfirm, onCancel, oldCode }, close);

test('the sixth digit sends the code, and five are not enough', () => {
  const store = open();
  store.setCode('12345');
  store.submit();
  expect(store.error).toBe(true);
  expect(onConfirm).not.toHaveBeenCalled();
  store.setCode('123456');
  expect(onConfirm).toHaveBeenCalledWith('123456');
  expect(close).toHaveBeenCalledTimes(1);
});

test('a recovery code is sent when it is complete', () => {
  const store = open('111111');
  expect(store).toMatchObject({ code: '111111', error: true });
  store.toggleRecovery();
  expect(store).toMatchObject({ code: '', error: false });
  store.setCode('recove');
  expect(onConfirm).not.toHaveBeenCalled();
  store.setCode('recovery-code');
  store.submit();
  expect(onConfirm).toHaveBeenCalledWith('recovery-code');
});

test('a request gets one answer, also from a screen that just goes away', () => {
  const left = open();
  left.setCode('123');
  left.giveUp();
  left.cancel();
  expect(onCancel).toHaveBeenCalledTimes(1);

  const answered = open();
  answered.setCode('123456');
  answered.submit();
  answered.giveUp();
  expect(answered).toMatchObject({ code: '', error: false });
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(onCancel).toHaveBeenCalledTimes(1);
});
