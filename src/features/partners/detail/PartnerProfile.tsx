import { useMbtiResult, type Partnership } from '@ambrel/api-client';
import { formatDisplayDate, ZODIAC_SYMBOLS, type ZodiacSign } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, LabelValueRow, Row, Stack, Text, UserAvatar, useTheme } from '@/ui';
import { formatPartnerStatus } from '../partnerStatus';

interface PartnerProfileProps {
  partner: Partnership;
  name: string;
}

export function PartnerProfile({ partner, name }: PartnerProfileProps) {
  const { t, locale } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { partnerBirthDate, partnerZodiacSign, partnerMbtiType } = partner;
  return (
    <Card style={{ gap: spacing.md }}>
      <Row gap="md">
        <UserAvatar
          avatarUrl={partner.partnerAvatarUrl}
          gravatarUrl={partner.partnerGravatarUrl}
          name={partner.partnerDisplayName || partner.partnerEmail}
          size={64}
        />
        <View style={styles.texts}>
          <Text variant="subheading">{name}</Text>
          <StatusLine partner={partner} />
        </View>
      </Row>
      {!!partnerBirthDate && (
        <LabelValueRow
          label={t('partner.birthday')}
          value={formatDisplayDate({ dateStr: partnerBirthDate.slice(0, 10), locale })}
        />
      )}
      {!!partnerZodiacSign && <ZodiacRow sign={partnerZodiacSign} />}
      {!!partnerMbtiType && <LabelValueRow label={t('partner.personalityType')} value={partnerMbtiType} />}
      {!!partnerMbtiType && <Compatibility partnerType={partnerMbtiType} />}
    </Card>
  );
}

function StatusLine({ partner: { status, linkedAt } }: { partner: Partnership }) {
  const { t } = useI18nContext();
  const standing = t('partner.status', { status: formatPartnerStatus(status, t) });
  const since = linkedAt && t('partner.statusLinked', { date: linkedAt.slice(0, 10) });
  return <Text variant="caption">{[standing, since].filter(Boolean).join(' ')}</Text>;
}

function ZodiacRow({ sign }: { sign: string }) {
  const { t } = useI18nContext();
  const isKnown = (value: string): value is ZodiacSign => Object.hasOwn(ZODIAC_SYMBOLS, value);
  const value = isKnown(sign) ? `${ZODIAC_SYMBOLS[sign]} ${t(`esoteric.zodiac.${sign}.name`)}` : sign;
  return <LabelValueRow label={t('partner.zodiacSign')} value={value} />;
}

function Compatibility({ partnerType }: { partnerType: string }) {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const { data: own } = useMbtiResult();
  if (!own?.type) return null;
  return (
    <Stack
      gap="xs"
      style={{ padding: spacing.md, backgroundColor: `${colors.primary}15`, borderRadius: borderRadius.md }}>
      <Text variant="label" color="primary">
        {t('partner.compatibility')}
      </Text>
      <Text variant="caption" color="text">
        {own.type} + {partnerType}
      </Text>
      <Text variant="caption">{t('partner.compatibilityDesc')}</Text>
    </Stack>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1 },
});
