import {
  BleedingIntensity,
  FeatureKey,
  Gender,
  isFeatureEnabled,
  normalizeSharingScope,
  PartnerStatus,
  sharingScopeSchema,
  switchOn,
  UserGoal,
  type SharingScope,
} from '@ambrel/domain';
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { inTurn } from '../inTurn';
import { createOnce, doOnce } from '../once';
import { path } from '../path';
import { resetRecords } from '../queryCache';
import { INVITE_CODE_KEY, PARTNERS_KEY } from '../queryKeys';
import { read } from '../read';
import {
  anyOf,
  day,
  flag,
  instant,
  list,
  needed,
  number,
  oneOf,
  or,
  record,
  text,
  type Reader,
} from '../records';
import { asCalendarDay, asCycle, asPrediction, type DayRange } from './cycles';
import { preferencesQuery, useUpdatePreferences } from './preferences';

/** The link to another user, seen from this user's side. Its id is not the other user's. */
export interface Partnership {
  id: string;
  /** The other user's account. */
  partnerId: string;
  status: PartnerStatus;
  /** The user's own name for the partner. */
  nickname: string | null;
  partnerDisplayName: string | null;
  /** Made up by the service, and never shown, when it begins with "tg_". See `partnerAddressOf`. */
  partnerEmail: string;
  partnerAvatarUrl: string | null;
  partnerGravatarUrl: string | null;
  partnerGender: Gender | null;
  partnerGoal: UserGoal | null;
  partnerMbtiType: string | null;
  partnerBirthDate: string | null;
  partnerZodiacSign: string | null;
  linkedAt: string | null;
  /** The other user asks to be linked, and this one may agree. */
  canConfirm: boolean;
  /** What the partner sees of this user. Read it with `normalizeSharingScope`. */
  sharingScope: SharingScope | null;
}

const asScope = record<SharingScope>({
  cycle: flag,
  predictions: flag,
  symptoms: flag,
  moods: flag,
  pregnancy: flag,
  sexualActivity: flag,
  contraception: flag,
});

export const asPartnership = record<Partnership>({
  id: needed(text),
  partnerId: or(text, ''),
  status: needed(anyOf(PartnerStatus)),
  nickname: text,
  partnerDisplayName: text,
  partnerEmail: or(text, ''),
  partnerAvatarUrl: text,
  partnerGravatarUrl: text,
  partnerGender: oneOf(Gender),
  partnerGoal: oneOf(UserGoal),
  partnerMbtiType: text,
  partnerBirthDate: text,
  partnerZodiacSign: text,
  linkedAt: instant,
  canConfirm: flag,
  sharingScope: asScope,
});

/** Null for an address that the service made up. */
export const partnerAddressOf = ({ partnerEmail }: Partnership): string | null =>
  partnerEmail && !partnerEmail.startsWith('tg_') ? partnerEmail : null;

/** What the partner goes by, whatever the user calls him. */
export const partnerOwnNameOf = (partner: Partnership): string | null =>
  partner.partnerDisplayName || partnerAddressOf(partner);

/** What to call a partner. Null when there is no name, and no address but one that the service made up. */
export const partnerNameOf = (partner: Partnership): string | null =>
  partner.nickname || partnerOwnNameOf(partner);

/** A partner without an account: a name for the diary. */
export interface VirtualPartner {
  id: string;
  name: string;
}

export interface PartnerList {
  partners?: Partnership[];
  virtualPartners?: VirtualPartner[];
}

const asPartnerList = record<PartnerList>({
  partners: list(asPartnership),
  virtualPartners: list(record<VirtualPartner>({ id: needed(text), name: or(text, '') })),
});

/** Holds until it is renewed. */
export interface InviteCode {
  code: string;
}

const asInviteCode = record<InviteCode>({ code: needed(text) });

/** What a partner shares of one day. */
export interface PartnerLog {
  date: string;
  dayOfCycle: number | null;
  bleedingIntensity: BleedingIntensity | null;
  symptoms: { type: string }[];
  moods: { type: string }[];
}

const asPartnerLog = record<PartnerLog>({
  date: needed(day),
  dayOfCycle: number,
  bleedingIntensity: anyOf(BleedingIntensity),
  symptoms: list(record<{ type: string }>({ type: needed(text) })),
  moods: list(record<{ type: string }>({ type: needed(text) })),
});

interface PartnerRange extends DayRange {
  partnershipId: string;
}

export const usePartners = ({ enabled = true } = {}) =>
  useQuery({ queryKey: PARTNERS_KEY, queryFn: readPartners, enabled });

const readPartners = () => read('/partners', needed(asPartnerList));

/** Those that both sides have agreed to. */
export const readLinks = async () =>
  ((await readPartners()).partners ?? []).filter(({ status }) => status === PartnerStatus.ACTIVE);

const partnerQuery = (id: string) =>
  queryOptions({
    queryKey: [...PARTNERS_KEY, id],
    queryFn: () => read(path`/partners/${id}`, needed(asPartnership)),
  });

export const usePartner = (id: string, { enabled = true } = {}) =>
  useQuery({ ...partnerQuery(id), enabled: enabled && id !== '' });

export const useInviteCode = () =>
  useQuery({ queryKey: INVITE_CODE_KEY, queryFn: () => read('/partners/invite-code', needed(asInviteCode)) });

export function usePartnerLogs({ enabled = true, ...range }: PartnerRange & { enabled?: boolean }) {
  const query = sharedDaysQuery('logs', asPartnerLog, range);
  return useQuery({ ...query, enabled: enabled && query.enabled });
}

export const usePartnerPredictions = (range: PartnerRange) =>
  useQuery({ ...sharedDaysQuery('predictions', asPrediction, range), staleTime: 0 });

export const partnerCalendarQuery = (range: PartnerRange) =>
  sharedDaysQuery('calendar', asCalendarDay, range);

export function usePartnerCalendar({ enabled = true, ...range }: PartnerRange & { enabled?: boolean }) {
  const query = partnerCalendarQuery(range);
  return useQuery({ ...query, enabled: enabled && query.enabled });
}

export const usePartnerCycles = ({
  partnershipId,
  enabled = true,
}: {
  partnershipId: string;
  enabled?: boolean;
}) =>
  useQuery({
    queryKey: [...PARTNERS_KEY, partnershipId, 'cycles'],
    queryFn: () => read(path`/partners/${partnershipId}/cycles`, list(asCycle)),
    enabled: enabled && partnershipId !== '',
  });

/** What a partner shares of a range of days. */
const sharedDaysQuery = <Item>(
  kind: string,
  asItem: Reader<Item | null>,
  { partnershipId, startDate, endDate }: PartnerRange,
) =>
  queryOptions({
    queryKey: [...PARTNERS_KEY, partnershipId, kind, startDate, endDate],
    queryFn: () => read(path`/partners/${partnershipId}/${kind}`, list(asItem), { startDate, endDate }),
    enabled: partnershipId !== '' && startDate !== '' && endDate !== '',
  });

export const useRegenerateInviteCode = () =>
  useChange(
    'inviteCode',
    async () => asInviteCode((await apiClient.post<unknown>('/partners/invite-code/regenerate')).data),
    {
      write(cache, code) {
        if (code) cache.setQueryData(INVITE_CODE_KEY, code); // the old one is worthless, and she may share it meanwhile
      },
    },
  );

export const useCreateInvite = () =>
  useChange('inviteCode', async () => (await apiClient.post<InviteCode>('/partners/invite')).data);

/** The list doesn't tell by which code a link came: it is the one that is new. */
export function useAcceptInvite() {
  const { areOff, showTo } = usePartnersSwitch();
  return usePartnerChange(async (code: string) => {
    const wereOff = await areOff(); // asked first: once he sees her, no failure may tell her that he doesn't
    const { id } = await createOnce({
      what: { code },
      send: async () => (await apiClient.post<Partnership>('/partners/accept-invite', { code })).data,
      list: readLinks,
    });
    if (wereOff) await showTo(id); // a code that is refused changes nothing
  });
}

export const useAddPartner = () =>
  usePartnerChange((email: string) => apiClient.post('/partners/add', { email: email.trim().toLowerCase() }));

export function useConfirmPartner() {
  const { areOff, showTo } = usePartnersSwitch();
  return usePartnerChange(async (id: string) => {
    if (await areOff()) await showTo(id); // first, since she can't confirm him once more
    await doOnce({
      send: () => apiClient.put(path`/partners/${id}/confirm`),
      hasHappened: async () => (await readLinks()).some((link) => link.id === id),
    });
  });
}

const NOTHING = sharingScopeSchema.parse({});

/** Whoever is linked with her, or will be as soon as he agrees: she is not asked again. */
const hasHerConsent = ({ status, canConfirm }: Partnership) =>
  status === PartnerStatus.ACTIVE || (status === PartnerStatus.PENDING && !canConfirm);

/**
 * Who agrees to a link wants to be seen by him, so partners are on afterwards. From whom else she had hidden herself by switching
 * them off, she stays hidden.
 */
function usePartnersSwitch() {
  const cache = useQueryClient();
  const { mutateAsync: update } = useUpdatePreferences();

  const areOff = async () => {
    const { disabledFeatures } = await cache.fetchQuery({ ...preferencesQuery, staleTime: 0 });
    return !isFeatureEnabled({ key: FeatureKey.PARTNERS, disabledFeatures });
  };
  const showTo = async (agreed: string) => {
    const { partners = [] } = await readPartners();
    for (const { id } of partners.filter(hasHerConsent))
      if (id !== agreed) await apiClient.patch(path`/partners/${id}/sharing`, NOTHING);
    await update((newest) => switchOn({ ...newest, key: FeatureKey.PARTNERS }));
  };
  return { areOff, showTo };
}

export const useUpdatePartnerNickname = () =>
  usePartnerChange(({ partnershipId, nickname }: { partnershipId: string; nickname: string | null }) =>
    apiClient.patch(path`/partners/${partnershipId}/nickname`, { nickname }),
  );

interface SharingChange {
  id: string;
  /** The categories that she has changed by the time it goes out, the latest last. */
  take: () => Partial<SharingScope>[];
}

/**
 * The service takes the whole scope. It is the newest one with her changes: a category that she has hidden on another device
 * stays hidden. One at a time, or a change that overtakes the next would show a partner what she has just hidden.
 */
export function useUpdateSharingScope() {
  const cache = useQueryClient();
  const readScope = async (id: string) => {
    const { sharingScope } = await cache.fetchQuery({ ...partnerQuery(id), staleTime: 0, retry: false });
    return { ...sharingScope, ...normalizeSharingScope(sharingScope) }; // with what this version doesn't know
  };
  return useChange(
    'partners',
    ({ id, take }: SharingChange) =>
      inTurn(`shared with ${id}`, async (before?: SharingScope) => {
        const newest = before ?? (await readScope(id));
        const sharingScope: SharingScope = Object.assign({ ...newest }, ...take());
        await apiClient.patch(path`/partners/${id}/sharing`, sharingScope);
        return sharingScope;
      }),
    {
      write: (_cache, sharingScope, { id }) =>
        cache.setQueryData(partnerQuery(id).queryKey, (partner) => partner && { ...partner, sharingScope }),
    },
  );
}

export const useCreateVirtualPartner = () =>
  usePartnerChange((name: string) =>
    createOnce({
      what: { name },
      send: async () => (await apiClient.post<VirtualPartner>('/partners/virtual', { name })).data,
      list: async () => (await readPartners()).virtualPartners ?? [],
    }),
  );

export const useDeleteVirtualPartner = () =>
  usePartnerChange((id: string) => apiClient.delete(path`/partners/virtual/${id}`));

/** Joins a virtual partner into a linked account; `realPartnerId` is the partnership's `partnerId`. */
export const useMergeVirtualPartner = () =>
  usePartnerChange((body: { virtualPartnerId: string; realPartnerId: string }) =>
    apiClient.post('/partners/merge-virtual', body),
  );

export const useUnlinkPartner = () => useEndLink((id) => apiClient.delete(path`/partners/${id}`));

/** Ends the link, too, and keeps the partner as a virtual one. */
export const useUnmergePartner = () => useEndLink((id) => apiClient.post(path`/partners/${id}/unmerge`));

/** Nothing of the partner stays in the cache, nor on the screen. */
const useEndLink = (send: (partnershipId: string) => Promise<unknown>) =>
  useChange(
    'partners',
    (partnershipId: string) =>
      doOnce({
        send: () => send(partnershipId),
        hasHappened: async () => !(await readPartners()).partners?.some(({ id }) => id === partnershipId),
      }),
    { write: (cache) => resetRecords(cache, PARTNERS_KEY) },
  );

const usePartnerChange = <Change>(send: (change: Change) => Promise<unknown>) =>
  useChange('partners', async (change: Change) => void (await send(change)));
