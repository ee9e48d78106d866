import { useMemo } from 'react';
import { Pressable } from 'react-native';

import { MedicalSourcesLink } from '@/features/articles';
import { useI18nContext } from '@/i18n';
import { Card, Markdown, Skeleton, SkeletonText, Text, useTheme } from '@/ui';
import { useInsightCard } from './useInsightCard';

/** With one line of text. What stands below shall not move when the insight arrives. */
const USUAL_HEIGHT = 128;

/** What the service has noticed for her: a sentence first, the whole of it after a tap anywhere on the card. */
export function InsightCard() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { insight, isLoading } = useInsightCard();

  if (isLoading)
    return (
      <Card variant="accent" style={{ gap: spacing.sm, minHeight: USUAL_HEIGHT }}>
        <Skeleton height={12} width="35%" />
        <SkeletonText lines={2} />
      </Card>
    );
  if (!insight) return null;

  const { emoji, titleKey, text, toggle } = insight;
  return (
    // A screen reader finds the toggle and the link inside, not one button around both.
    <Pressable accessible={false} tabIndex={-1} disabled={!toggle} onPress={toggle?.press}>
      <Card variant="accent" style={{ gap: spacing.sm }}>
        <Text variant="caption" color="primary">
          {emoji} {t(titleKey)}
        </Text>
        <InsightText>{text}</InsightText>
        {toggle && (
          <Text variant="caption" color="primary" accessibilityRole="button" onPress={toggle.press}>
            {t(toggle.labelKey)}
          </Text>
        )}
        <MedicalSourcesLink />
      </Card>
    </Pressable>
  );
}

/** All at the size of running text: a heading is a bold line. */
function InsightText({ children }: { children: string }) {
  const { sizes } = useTheme().theme.typography;
  const styles = useMemo(() => {
    const heading = { fontSize: sizes.md, marginTop: 0, marginBottom: 0 };
    return { heading1: heading, heading2: heading, paragraph: { marginBottom: sizes.md / 2 } };
  }, [sizes]);
  return <Markdown styles={styles}>{children}</Markdown>;
}
