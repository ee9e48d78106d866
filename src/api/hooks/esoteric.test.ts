/*
 * Takes the personality test from a resumed session to the finished type, against a local service.
 * Starting a second time has to return the talk so far, and the last answer has to bring the
 * result into the cache that useMbtiResult reads.
 */
import { ApiProvider, useMbtiResult, useSendMbtiMessage, useStartMbtiTest } from '@ambrel/api-client';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();

it('goes on with a test that she left, and shows the type that her answers speak for', async () => {
  await signIn('fresh@example.com');
  const { result: chat } = renderHook(
    () => ({ start: useStartMbtiTest(), send: useSendMbtiMessage(), stored: useMbtiResult() }),
    { wrapper: ApiProvider },
  );
  const { sessionId } = await act(() => chat.current.start.mutateAsync());
  const send = (content: string) => act(() => chat.current.send.mutateAsync({ sessionId, content }));

  await send('Time on my own, at home');
  await send("Hmm, I don't know"); // asked again, this one is not counted
  // One opening message, then her answer and a reply for each of the two sends: 1 + 2 * 2 = 5.
  expect((await act(() => chat.current.start.mutateAsync())).history).toHaveLength(5);

  for (const answer of [
    'What it means',
    'My heart',
    'Planned!',
    'I think it through',
    'a hunch',
    'to be kind',
  ]) {
    expect((await send(answer)).completed).toBe(false);
  }
  for (const answer of ['Days before', 'wait', 'how they could be', 'her feelings']) await send(answer);
  const { completed, result } = await send('It bothers me');
  expect(completed).toBe(true);
  // Twelve answers count: one before the loop, six in it, four after it and the last. That makes
  // three for each pair of letters, all on one side here, hence 3 to 0 four times.
  expect(result).toEqual({ type: 'INFJ', scores: { E: 0, I: 3, S: 0, N: 3, T: 0, F: 3, J: 3, P: 0 } });
  await waitFor(() => expect(chat.current.stored.data).toEqual(result));
});
