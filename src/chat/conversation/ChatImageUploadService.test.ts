import { ChatImageUploadService } from './ChatImageUploadService';

test.each([
  ['image/png', 'image/png'],
  ['image', 'image/jpeg'],
])('%s is sent as %s', async (type, sent) => {
  const upload = jest.fn().mockResolvedValue({ status: 'success' });
  await new ChatImageUploadService({ upload }).upload({ uri: 'file:///a', type }, '1/../2');
  const file = { uri: 'file:///a', type: sent, name: 'test', file: undefined };
  expect(upload).toHaveBeenCalledWith('api/v3/chat/image/upload/1%2F..%2F2', { file });
});
