/*
 * Joins the stored sharing scope of one partner with the choices still being saved, and derives
 * from that one scope all that the screen shows. `usePartner` reads him, `useScope` lays the
 * pending choices over what is stored, and the preview, the preset and the rows follow from the
 * result. Presets and switches both go through the same `save`, after which the merged scope flows
 * back into the next render.
 */
import { couldNotLoad, partnerNameOf, usePartner, useUpdateSharingScope } from '@ambrel/api-client';
import {
  FeatureKey,
  matchSharingPreset,
  normalizeSharingScope,
  PartnerStatus,
  SENSITIVE_SHARING_CATEGORIES,
  SHARING_CATEGORIES,
  SHARING_PRESET_SCOPES,
  type SharingCategory,
  type SharingScope,
} from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useFeature } from '@/shell';
import { useSaveSwitches, type IconName } from '@/ui';
import {
  PRESETS,
  SHARING_CATEGORY_ICONS,
  SHARING_PRESET_LABELS,
  VISIBLE_SHARING_CATEGORIES,
  type ChosenPreset,
} from './sharingDisplay';

interface SharedPartner {
  partnershipId: string;
  /** As the screen before knew him. */
  partnerName?: string;
}

export interface SharingRow {
  key: SharingCategory;
  icon: IconName;
  label: string;
  value: boolean;
}

export function usePartnerSharing({ partnershipId, partnerName }: SharedPartner) {
  const { t } = useI18nContext();
  const asked = usePartner(partnershipId);
  const partner = asked.data;
  const { scope, save } = useScope({ partnershipId, stored: partner?.sharingScope });

  // His own display name goes first, then the name from the screen before. The unnamed text stands
  // in while he isn't loaded.
  const displayName =
    (partner &&
      partnerNameOf({ ...partner, partnerDisplayName: partner.partnerDisplayName ?? partnerName ?? null })) ??
    t('partners.unnamed');
  // while it is off, or one of the two has still to agree, what she has chosen waits
  const isSeen = useFeature(FeatureKey.PARTNERS) && partner?.status === PartnerStatus.ACTIVE;
  // With `isSeen` false nothing passes, the list is an empty text and the preview says that he
  // sees nothing, though the switches keep showing her choices.
  const shared = SHARING_CATEGORIES.filter((category) => isSeen && scope[category]);
  const list = shared.map((category) => t(`partnerSharing.short.${category}`)).join(', ');

  const rowOf = (key: SharingCategory): SharingRow => ({
    key,
    icon: SHARING_CATEGORY_ICONS[key],
    label: t(`partnerSharing.category.${key}`),
    value: scope[key],
  });
  // `preset` is undefined when the scope matches none of `PRESETS`.
  return {
    partner,
    isLoading: asked.isLoading,
    hasFailed: couldNotLoad(asked),
    refetch: () => void asked.refetch(),
    previewText: list
      ? t('partnerSharing.preview', { name: displayName, list })
      : t('partnerSharing.previewNothing', { name: displayName }),
    preset: PRESETS.find((preset) => preset === matchSharingPreset(scope)),
    presetLabel: (preset: ChosenPreset) => t(SHARING_PRESET_LABELS[preset]),
    // A copy, so that the shared constant itself isn't handed on.
    selectPreset: (preset: ChosenPreset) => save({ ...SHARING_PRESET_SCOPES[preset] }),
    visibleRows: VISIBLE_SHARING_CATEGORIES.map(rowOf),
    sensitiveRows: SENSITIVE_SHARING_CATEGORIES.map(rowOf),
    // Sends the one category and leaves the others out, so a change made elsewhere isn't
    // overwritten. It starts from the scope on show, pending choices included, so a second press
    // undoes the first.
    toggleCategory: (key: SharingCategory) => save({ [key]: !scope[key] }),
  };
}

interface StoredScope {
  partnershipId: string;
  stored: SharingScope | null | undefined;
}

/**
 * What she has chosen shows while it is being saved. Otherwise it is what the service keeps, so that a category never
 * looks hidden while the partner still sees it.
 */
function useScope({ partnershipId, stored }: StoredScope) {
  const { t } = useI18nContext();
  const { mutateAsync: update } = useUpdateSharingScope();
  // The key holds the partner's id, which keeps the choices for one partner apart from those for
  // another.
  const { underWay, save } = useSaveSwitches<Partial<SharingScope>>(
    `shared with ${partnershipId}`,
    (take) => update({ id: partnershipId, take }),
    { failure: t('partnerSharing.saveError') },
  );
  // Later choices win. With symptoms and moods stored as true, pending `{ symptoms: false }` and
  // `{ moods: false }` show both as off; once nothing is pending, the stored values show through.
  return { scope: Object.assign(normalizeSharingScope(stored), ...underWay) as SharingScope, save };
}
