/*
 * Checks the options and fields of the log form through their hooks. The first two tests work on a
 * locally started service and follow a change until the query shows it. The last one replaces the
 * client's `get` and `put`, because it needs a field that the app's own list doesn't have, and
 * looks at what would be sent.
 */
import {
  apiClient,
  ApiProvider,
  useCreateLogOption,
  useDeleteLogOption,
  useLogFields,
  useLogOptions,
  useUpdateLogFields,
} from '@ambrel/api-client';
import { LogFieldName, LogOptionCategory } from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();

it('offers an option that she added, once', async () => {
  await signIn('tracking@example.com');
  const { result } = renderHook(
    () => ({
      moods: useLogOptions({ category: LogOptionCategory.MOOD }),
      create: useCreateLogOption(),
      remove: useDeleteLogOption(),
    }),
    { wrapper: ApiProvider },
  );
  await waitFor(() => expect(result.current.moods.data).toHaveLength(12));

  // The spaces are deliberate: the name comes back trimmed, and the slug is made from it in
  // capitals, so " Hopeful " gives "Hopeful" and "HOPEFUL".
  const hopeful = { category: LogOptionCategory.MOOD, name: ' Hopeful ' };
  const added = await act(() => result.current.create.mutateAsync(hopeful));
  expect(added).toMatchObject({ slug: 'HOPEFUL', name: 'Hopeful', isDefault: false });
  // Her own option comes after the 12 that were there.
  await waitFor(() => expect(result.current.moods.data?.at(-1)).toEqual(added));

  // The same name in the same category is refused, and the failed change leaves its error on the
  // hook.
  act(() => result.current.create.mutate(hopeful));
  await waitFor(() => expect(result.current.create.error).toMatchObject({ response: { status: 409 } }));

  act(() => result.current.remove.mutate(added.id));
  await waitFor(() => expect(result.current.moods.data).toHaveLength(12));
});

it('shows the fields that suit her goal until she chooses others', async () => {
  await signIn('pregnant@example.com');
  const { result } = renderHook(() => ({ fields: useLogFields(), update: useUpdateLogFields() }), {
    wrapper: ApiProvider,
  });
  // Undefined until the fields have loaded. It keeps the order of the answer, which is why the
  // first entry can be checked.
  const shown = () => result.current.fields.data?.filter(({ visible }) => visible).map(({ field }) => field);
  await waitFor(() => expect(shown()).toHaveLength(8));
  expect(shown()?.[0]).toBe(LogFieldName.WEIGHT);

  // The change is passed as a function, which the hook calls once it has the newest list. Fields
  // that it doesn't name keep their setting, so hiding the weight moves the blood pressure to the
  // front.
  act(() => result.current.update.mutate(() => [{ field: LogFieldName.WEIGHT, visible: false }]));
  await waitFor(() => expect(shown()?.[0]).toBe(LogFieldName.BLOOD_PRESSURE));
});

it('offers no field that came after this version, and keeps it in the list that it saves', async () => {
  await signIn('tracking@example.com');
  // Read before the spies are in place, so that these are the service's real fields.
  const { data: fields } = await apiClient.get('/log-fields');
  const later = { field: 'DREAMS', visible: true, sortOrder: 99 };
  // From here on every `get` is answered with this list, whatever its path, including the read
  // that comes before a save.
  jest.spyOn(apiClient, 'get').mockResolvedValue({ data: [...fields, later] });
  const save = jest.spyOn(apiClient, 'put').mockResolvedValue({});

  const { result } = renderHook(() => ({ fields: useLogFields(), update: useUpdateLogFields() }), {
    wrapper: ApiProvider,
  });
  // The added field is in the answer but not in what the hook returns, so the length stays that of
  // the real fields.
  await waitFor(() => expect(result.current.fields.data).toHaveLength(fields.length));

  await act(() => result.current.update.mutateAsync(() => [{ field: LogFieldName.WEIGHT, visible: false }]));
  // The save is built from the unfiltered list. Built from the visible result of the hook, it
  // would leave the later field out.
  expect(save).toHaveBeenCalledWith('/log-fields', expect.arrayContaining([later]));
  jest.restoreAllMocks();
});
