/*
 * Shows one partner, a sentence on what he sees, the presets and the switches for each category.
 * The route gives the partner's id and perhaps a name, `usePartnerSharing` turns them into texts,
 * rows and actions, and the components here hold no state of their own. A press goes to the hook's
 * `save`, and the new scope comes back through the same hook into the preview, the chips and the
 * switches alike.
 */
import { useI18nContext } from '@/i18n';
import {
  ChoiceChips,
  ErrorRetry,
  ListGroup,
  ListRow,
  Notice,
  ScreenContainer,
  ScreenHeader,
  Skeleton,
  Stack,
  SwitchRow,
  Text,
  useRouteParams,
  useTheme,
} from '@/ui';
import { PartnerListItem } from '../list/PartnerListItem';
import { PartnerNotFound } from '../list/PartnerNotFound';
import { PRESETS } from './sharingDisplay';
import { usePartnerSharing, type SharingRow } from './usePartnerSharing';

/** What one partner may see of her. Each choice counts at once. */
export function PartnerSharingScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { id = '', name } = useRouteParams<'id' | 'name'>();
  const sharing = usePartnerSharing({ partnershipId: id, partnerName: name });
  // The order of the checks matters: a partner at hand wins over a failure, so the switches stay
  // up when a later read fails. Not found is what remains with neither.
  return (
    <ScreenContainer header={<ScreenHeader title={t('partnerSharing.title')} />} style={{ gap: spacing.lg }}>
      {sharing.isLoading ? (
        <Placeholder />
      ) : sharing.partner ? (
        <PartnerSharing {...sharing} partner={sharing.partner} />
      ) : sharing.hasFailed ? (
        <ErrorRetry onRetry={sharing.refetch} />
      ) : (
        <PartnerNotFound />
      )}
    </ScreenContainer>
  );
}

/**
 * Taken from the hook itself, so a changed field there shows up here as a type error.
 */
type Sharing = ReturnType<typeof usePartnerSharing>;

/**
 * Needs a partner that is present. The caller passes him once more after the spread, because its
 * check narrows `sharing.partner` but not the spread object.
 */
function PartnerSharing(sharing: Sharing & { partner: NonNullable<Sharing['partner']> }) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { partner, previewText, preset, selectPreset, visibleRows, sensitiveRows, toggleCategory } = sharing;

  // Builds the rows for both groups. The switch's own new value is ignored; `toggleCategory` turns
  // round what the scope says now.
  const switches = (rows: SharingRow[]) =>
    rows.map(({ key, icon, label, value }) => (
      <SwitchRow
        key={key}
        icon={icon}
        title={label}
        value={value}
        onValueChange={() => toggleCategory(key)}
      />
    ));
  return (
    <>
      <ListGroup>
        <PartnerListItem partner={partner} />
      </ListGroup>
      <Notice icon="eye-outline" text={previewText} />
      <Stack gap="sm">
        <Text
          variant="label"
          accessibilityRole="header"
          color="textSecondary"
          style={{ marginStart: spacing.xs }}>
          {t('partnerSharing.presetsLabel')}
        </Text>
        <ChoiceChips
          choices={PRESETS}
          selected={preset}
          labelOf={sharing.presetLabel}
          onPress={selectPreset}
        />
      </Stack>
      <ListGroup title={t('partnerSharing.group.visible')}>{switches(visibleRows)}</ListGroup>
      <ListGroup title={t('partnerSharing.group.sensitive')}>{switches(sensitiveRows)}</ListGroup>
      <ListGroup title={t('partnerSharing.group.private')}>
        <ListRow icon="lock-closed" title={t('partnerSharing.privateInfo')} />
      </ListGroup>
    </>
  );
}

/**
 * Returns a fragment, so the blocks take their spacing from the screen container, as the loaded
 * content does.
 */
function Placeholder() {
  const { borderRadius } = useTheme().theme;
  return (
    <>
      <Skeleton height={56} borderRadius={borderRadius.md} />
      <Skeleton height={44} width="70%" />
      <Skeleton height={200} borderRadius={borderRadius.md} />
    </>
  );
}
