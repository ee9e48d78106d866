import {
  ApiProvider,
  apiClient,
  useAcceptInvite,
  useConfirmPartner,
  useMergeVirtualPartner,
  usePartner,
  usePartnerCycles,
  usePartners,
  useUnlinkPartner,
  useUnmergePartner,
  useUpdateSharingScope,
  useUpsertDailyLog,
  type InviteCode,
  type NotificationPage,
  type PartnerList,
} from '@ambrel/api-client';
import { AppMode, FeatureKey, formatDate, PartnerType, SHARING_PRESET_SCOPES } from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';

const service = startLocalService();

const render = <Result>(hooks: () => Result) => renderHook(hooks, { wrapper: ApiProvider }).result;
const partnerships = async () => (await apiClient.get<PartnerList>('/partners')).data.partners!;
const refused = (status: number) => ({ response: { status } });

it('shows a partner what the other side shares, until the link ends', async () => {
  await signIn('tracking@example.com');
  const [link] = await partnerships();
  const { id } = link!;
  const her = render(() => ({ share: useUpdateSharingScope(), unlink: useUnlinkPartner() }));

  await signIn('partner@example.com');
  const cycles = async () => (await apiClient.get(`/partners/${id}/cycles`)).data;
  await expect(cycles()).resolves.toHaveLength(7);

  await signIn('tracking@example.com');
  const scope = { ...SHARING_PRESET_SCOPES.FULL, cycle: false };
  await act(() => her.current.share.mutateAsync({ id, take: () => [scope] }));
  await signIn('partner@example.com');
  await expect(cycles()).resolves.toEqual([]);

  await signIn('tracking@example.com');
  const { data: invite } = await apiClient.get<InviteCode>('/partners/invite-code');
  await act(() => her.current.unlink.mutateAsync(id));
  await signIn('partner@example.com');
  await expect(cycles()).rejects.toMatchObject(refused(403));
  await expect(apiClient.post('/partners/accept-invite', invite)).rejects.toMatchObject(refused(404));
});

it.each([
  ['unlinked', useUnlinkPartner],
  ['made a virtual partner', useUnmergePartner],
])('removes a partner’s records from the screen once he is %s', async (_reason, useEndLink) => {
  await signIn('partner@example.com');
  const [link] = await partnerships();
  const { id } = link!;
  const screen = render(() => ({
    list: usePartners(),
    partner: usePartner(id),
    cycles: usePartnerCycles({ partnershipId: id }),
    end: useEndLink(),
  }));
  await waitFor(() => expect(screen.current.cycles.data).toHaveLength(7));

  act(() => screen.current.end.mutate(id));
  await waitFor(() => expect(screen.current.cycles.error).toMatchObject(refused(403)));
  expect(screen.current.cycles.data).toBeUndefined();
  expect(screen.current.partner.data).toBeUndefined();
  await waitFor(() => expect(screen.current.list.data?.partners).toHaveLength(1));
});

it.each([
  ['accepts the code of another', 'paul@example.com', 'code', [0, 7]],
  ['confirms what another has asked', 'paul@example.com', 'request', [0, 7]],
  ['confirms one from whom she has hidden everything', 'paul@example.com', 'hidden request', [0, 0]],
  ['accepts his code once more', 'partner@example.com', 'code', [7]],
])(
  'shares with whom she links herself while partners are off, and with nobody else: she %s',
  async (...link) => {
    const [_case, email, way, seen] = link;
    await signIn(email);
    const { data: invite } = await apiClient.get<InviteCode>('/partners/invite-code');
    if (way !== 'code') await apiClient.post('/partners/add', { email: 'tracking@example.com' });

    await signIn('tracking@example.com');
    await apiClient.post('/partners/add', { email: 'fresh@example.com' });
    await apiClient.patch('/preferences', { appMode: AppMode.SIMPLE });
    const hers = render(() => ({ accept: useAcceptInvite(), confirm: useConfirmPartner() }));
    const asked = (await partnerships()).find(({ canConfirm }) => canConfirm);
    if (way === 'hidden request') await apiClient.patch(`/partners/${asked!.id}/sharing`, {});

    await act(() => expect(hers.current.accept.mutateAsync('NOBODY00')).rejects.toMatchObject(refused(404)));
    expect((await apiClient.get('/preferences')).data.appMode).toBe(AppMode.SIMPLE);
    const agree = () =>
      asked ? hers.current.confirm.mutateAsync(asked.id) : hers.current.accept.mutateAsync(invite.code);
    service.test.fail({ method: 'PATCH', path: '/preferences', status: 500 });
    await act(() => expect(agree()).rejects.toMatchObject(refused(500)));
    expect((await partnerships()).some(({ canConfirm }) => canConfirm)).toBe(way !== 'code'); // or she can't try again
    await act(agree);
    const { disabledFeatures } = (await apiClient.get('/preferences')).data;
    expect(disabledFeatures).toEqual(Object.values(FeatureKey).filter((key) => key !== FeatureKey.PARTNERS));

    const cyclesSeenBy = async (account: string) => {
      await signIn(account);
      const { id } = (await partnerships()).find(({ partnerDisplayName }) => partnerDisplayName === 'Mia')!;
      return (await apiClient.get(`/partners/${id}/cycles`)).data.length;
    };
    const [byTom, byPaul] = seen;
    expect(await cyclesSeenBy('partner@example.com')).toBe(byTom);
    if (byPaul !== undefined) expect(await cyclesSeenBy('paul@example.com')).toBe(byPaul);

    await signIn('fresh@example.com'); // whom she had asked before she switched them off
    await apiClient.put(`/partners/${(await partnerships())[0]!.id}/confirm`);
    expect(await cyclesSeenBy('fresh@example.com')).toBe(0);
  },
);

it('links by a code, and refuses one that nobody has', async () => {
  await signIn('fresh@example.com');
  const { data: invite } = await apiClient.get<InviteCode>('/partners/invite-code');

  await signIn('partner@example.com');
  const accept = render(useAcceptInvite);
  act(() => accept.current.mutate('NOBODY00'));
  await waitFor(() => expect(accept.current.error).toMatchObject(refused(404)));
  service.test.fail({ method: 'GET', path: '/preferences', status: 403 });
  await act(() => expect(accept.current.mutateAsync(invite.code)).rejects.toMatchObject(refused(403)));
  expect(await partnerships()).toHaveLength(2); // she was told that it has failed, and so it has
  await act(() => accept.current.mutateAsync(invite.code));
  expect((await partnerships()).map(({ partnerDisplayName }) => partnerDisplayName)).toEqual([
    'Mia',
    'Ana',
    'Noor',
  ]);
});

it('shows only the address of someone who has not agreed yet', async () => {
  await signIn('partner@example.com');
  await apiClient.post('/partners/add', { email: 'fresh@example.com' });
  const asked = (await partnerships()).at(-1)!;
  expect(asked).toMatchObject({
    status: 'PENDING',
    partnerEmail: 'fresh@example.com',
    partnerDisplayName: null,
  });
  await expect(apiClient.get(`/partners/${asked.id}/cycles`)).rejects.toMatchObject(refused(403));
  await expect(apiClient.put(`/partners/${asked.id}/confirm`)).rejects.toMatchObject(refused(403));

  await signIn('fresh@example.com');
  const { data: inbox } = await apiClient.get<NotificationPage>('/notifications');
  expect(inbox.items[0]).toMatchObject({ type: 'PARTNER_INVITE', title: 'Tom would like to link with you' });
  await apiClient.put(`/partners/${asked.id}/confirm`);
  expect(await partnerships()).toMatchObject([{ status: 'ACTIVE', partnerDisplayName: 'Tom' }]);
});

it('keeps what she wrote about a partner when he is merged with an account and taken apart again', async () => {
  await signIn('tracking@example.com');
  const { data } = await apiClient.get<PartnerList>('/partners');
  const [tom, alex] = [data.partners![0]!, data.virtualPartners![0]!];
  const hooks = render(() => ({
    save: useUpsertDailyLog(),
    merge: useMergeVirtualPartner(),
    unmerge: useUnmergePartner(),
  }));
  const entry = { hadSex: true, protectionType: null, orgasm: null };
  const date = formatDate(new Date());
  const diary = async () => (await apiClient.get(`/daily-logs/${date}`)).data.sexualActivities;
  await act(() =>
    hooks.current.save.mutateAsync({
      date,
      sexualActivities: [{ ...entry, partnerId: alex.id, partnerType: PartnerType.VIRTUAL }],
    }),
  );

  await act(() =>
    hooks.current.merge.mutateAsync({ virtualPartnerId: alex.id, realPartnerId: tom.partnerId }),
  );
  expect(await diary()).toEqual([{ ...entry, partnerId: tom.partnerId, partnerType: 'LINKED' }]);

  await act(() => hooks.current.unmerge.mutateAsync(tom.id));
  const { data: after } = await apiClient.get<PartnerList>('/partners');
  expect(after).toMatchObject({ partners: [], virtualPartners: [{ name: 'Tom' }] });
  expect(await diary()).toEqual([
    { ...entry, partnerId: after.virtualPartners![0]!.id, partnerType: 'VIRTUAL' },
  ]);
});
