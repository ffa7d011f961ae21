/*
 * Covers what the message field sends, when its buttons disappear and return, and who gets the
 * picture button. The picture library is replaced by a mock in the service locator, and the upload
 * is held back by hand so that the state in between can be observed. Toasts are collected for the
 * whole file and compared per case.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { PermissionsEnum } from '@/network/graphql/enumerations';

import { collectToasts } from '../../../testing/collectToasts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { ChatInput } from './ChatInput';

sandboxFor('ada');
const toasts = collectToasts();

/**
 * One mock serves the whole file, so each case sets the answer it needs before pressing the
 * button.
 */
const launchImageLibrary = jest.fn();
beforeAll(() => serviceLocator.register('imagePicker', () => ({ launchImageLibrary }) as never));

const show = (props: Partial<Parameters<typeof ChatInput>[0]> = {}) =>
  render(<ChatInput onSendMessage={jest.fn()} onUploadImage={jest.fn()} {...props} />, {
    wrapper: InScreen,
  });
const getField = () => screen.getByTestId('CommentTextInput');
/**
 * The async act lets the work started by the press settle before the test goes on.
 */
const send = () => act(async () => fireEvent.press(screen.getByTestId('PostCommentButton')));

test('white space alone is not sent, and stays', async () => {
  const onSendMessage = jest.fn();
  const onChangeText = jest.fn();
  show({ onSendMessage, onChangeText, initialText: '  ' });
  await send();
  expect(onSendMessage).not.toHaveBeenCalled();
  // No call at all means that the field was not cleared either, since clearing also reports a
  // change.
  expect(onChangeText).not.toHaveBeenCalled();
});

test('a quick second tap sends nothing more', async () => {
  const onSendMessage = jest.fn();
  const onChangeText = jest.fn();
  show({ onSendMessage, onChangeText });
  // The space and the line break around the word are there to show that only "Hello" goes out.
  fireEvent.changeText(getField(), ' Hello \n');
  await send();
  await send();
  // The whole list of calls is compared, so a second message would fail the test whatever its
  // text.
  expect(onSendMessage.mock.calls).toEqual([['Hello']]);
  expect(onChangeText).toHaveBeenLastCalledWith('');
});

// Each row gives what the library returns, how the upload ends and which toasts follow. A refusal
// and an exception must look alike to the member.
test.each([
  ['nothing was chosen', false, undefined, []],
  ['the picture has arrived', [{ uri: 'a' }], async () => true, []],
  ['the server refuses it', [{ uri: 'a' }], async () => false, ['Upload failed']],
  ['it fails', [{ uri: 'a' }], () => Promise.reject(new Error()), ['Upload failed']],
])('the buttons come back after %s', async (_, chosen, upload, shownToasts) => {
  jest.spyOn(console, 'error').mockImplementation();
  launchImageLibrary.mockResolvedValue(chosen);
  // It starts as an empty function because nothing replaces it when no picture was chosen, and it
  // is called in that case, too.
  let finish = () => {};
  const onUploadImage = async () => {
    // The upload stays pending until finish is called, which gives the test time to see that both
    // buttons are gone.
    await new Promise<void>((resolve) => {
      finish = resolve;
    });
    // Only the row without a picture lacks an upload, and there this function is not reached.
    return upload!();
  };
  show({ onUploadImage });
  fireEvent.press(screen.getByTestId('UploadChatImageButton'));
  if (chosen) {
    await waitFor(() => expect(screen.queryByTestId('PostCommentButton')).toBeNull());
    expect(screen.queryByTestId('UploadChatImageButton')).toBeNull();
  }
  await act(async () => finish());
  expect(await screen.findByTestId('UploadChatImageButton')).toBeOnTheScreen();
  expect(toasts).toEqual(shownToasts);
});

test('who may not send pictures has no button for them', () => {
  // All other permissions stay granted, so the missing button can only be due to this one.
  jest
    .spyOn(serviceLocator.resolve('config'), 'hasPermission')
    .mockImplementation((permission) => permission !== PermissionsEnum.CanUploadChatMedia);
  show();
  expect(screen.queryByTestId('UploadChatImageButton')).toBeNull();
  expect(screen.getByTestId('PostCommentButton')).toBeOnTheScreen();
});
