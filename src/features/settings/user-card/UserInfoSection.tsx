/*
 * Draws the profile card in settings and, until there is a profile, a skeleton in its place. The
 * data and handlers come from one call of useUserInfoSection: the profile feeds the texts, and
 * everything else goes on to PictureButton. NameRow changes nothing itself but hands the current
 * name to the edit-name route, while PasswordForm gets no props from here. The skeleton shares its
 * sizes and styles with the real picture row, so the two have to change together.
 */
import type { User } from '@ambrel/api-client';
import { useRouter } from 'expo-router';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Glyph, Row, Skeleton, Stack, Text, UserAvatar, useTheme } from '@/ui';
import { SettingsSection, type SectionProps } from '../SettingsSection';
import { PasswordForm } from './PasswordForm';
import { useUserInfoSection } from './useUserInfoSection';

/** Who she is here: her picture, her name, her address, and the password that guards them. */
export function UserInfoSection({ bare }: SectionProps) {
  // Whatever the hook returns besides profile lands in picture and is spread into PictureButton.
  const { profile, ...picture } = useUserInfoSection();
  // Has to come before the card: the rows below read profile's fields without a null check.
  if (!profile) return <UserInfoPlaceholder />;
  return (
    <SettingsSection bare={bare}>
      <Row gap="lg">
        <PictureButton profile={profile} {...picture} />
        <View style={styles.texts}>
          <NameRow name={profile.displayName} />
          <Text variant="caption">{profile.email}</Text>
        </View>
      </Row>
      <PasswordForm />
    </SettingsSection>
  );
}

/**
 * Follows the hook's return type, so a value added there becomes a prop here. The profile is taken
 * out and put back as a plain User, since the null case has already returned.
 */
type PictureButtonProps = Omit<ReturnType<typeof useUserInfoSection>, 'profile'> & { profile: User };

/**
 * Picture and label are one button. Without a display name the avatar is named by the email. While
 * a save runs, a scrim with a spinner covers the picture and the camera badge is gone; the two are
 * never drawn together.
 */
function PictureButton({
  profile,
  handleAvatarPress,
  handlePictureFailure,
  isUploading,
}: PictureButtonProps) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('profile.changePhoto')}
      accessibilityState={{ busy: isUploading }}
      onPress={handleAvatarPress}
      style={({ pressed }) => [styles.picture, pressed && styles.pressed]}>
      <View>
        <UserAvatar
          size={PICTURE}
          avatarUrl={profile.avatarUrl}
          gravatarUrl={profile.gravatarUrl}
          name={profile.displayName ?? profile.email}
          onFailure={handlePictureFailure}
        />
        {isUploading ? (
          <View style={[StyleSheet.absoluteFill, styles.busy, { backgroundColor: colors.scrim }]}>
            <ActivityIndicator size="small" color={colors.surface} />
          </View>
        ) : (
          <View
            style={[styles.camera, { backgroundColor: colors.primary, borderColor: colors.surfaceElevated }]}>
            <Glyph name="camera-outline" size={12} color={colors.surface} />
          </View>
        )}
      </View>
      <Text variant="caption" style={styles.pictureLabel}>
        {t('profile.profilePhoto')}
      </Text>
    </Pressable>
  );
}

/**
 * Shows the fallback text for null and for an empty name alike. The route gets an empty string
 * instead of null, so the edit screen starts with an empty field.
 */
function NameRow({ name }: { name: string | null }) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const router = useRouter();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('profile.editDisplayName')}
      onPress={() => router.push({ pathname: '/(app)/edit-name', params: { name: name ?? '' } })}
      style={({ pressed }) => [styles.name, pressed && styles.pressed]}>
      <Text variant="subheading" style={styles.nameText}>
        {name || t('profile.noName')}
      </Text>
      <Glyph name="pencil-outline" size={16} color={colors.textSecondary} />
    </Pressable>
  );
}

/** As large as what it stands in for. */
function UserInfoPlaceholder() {
  // Borrows styles.picture and styles.texts from the real row, so the columns stay where they are
  // when the profile arrives.
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.md }}>
      <Row gap="lg">
        <View style={styles.picture}>
          <Skeleton width={PICTURE} height={PICTURE} borderRadius={PICTURE / 2} />
          <Skeleton width={60} height={12} />
        </View>
        <Stack gap="sm" style={styles.texts}>
          <Skeleton width="60%" height={20} />
          <Skeleton width="75%" height={14} />
        </Stack>
      </Row>
      <Skeleton height={44} />
    </Card>
  );
}

/**
 * Diameter of avatar and skeleton. Half of it, 28, rounds both the skeleton and the scrim, so the
 * scrim covers the circle and not its corners.
 */
const PICTURE = 56;
/**
 * Outer width of the badge. Its 2 wide border lies inside, which leaves 22 - 4 = 18 for the glyph
 * of 12.
 */
const CAMERA = 22;

/**
 * The badge is placed with end instead of right, so it changes sides with the reading direction.
 * nameText may shrink, so a long name wraps and does not push the pencil out of the row.
 */
const styles = StyleSheet.create({
  picture: { alignItems: 'center', gap: 6 },
  pictureLabel: { fontSize: 11, lineHeight: 14 },
  busy: { borderRadius: PICTURE / 2, alignItems: 'center', justifyContent: 'center' },
  camera: {
    position: 'absolute',
    end: -4,
    bottom: -2,
    width: CAMERA,
    height: CAMERA,
    borderRadius: CAMERA / 2,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, alignItems: 'flex-start' }, // an address reads from left to right in Arabic too, but begins at the start
  name: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: 8 },
  nameText: { flexShrink: 1 },
  pressed: { opacity: 0.6 },
});
