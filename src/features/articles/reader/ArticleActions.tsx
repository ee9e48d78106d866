/*
 * A bar of two buttons, to share an article and to save it. It keeps no state: the parent says
 * whether the article is saved and must pass the new value after a toggle, or the button keeps its
 * look.
 */
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Row, useTheme } from '@/ui';

interface ArticleActionsProps {
  isSaved: boolean;
  onToggleSave: () => void;
  onShare: () => void;
}

export function ArticleActions({ isSaved, onToggleSave, onShare }: ArticleActionsProps) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  // Both buttons take an equal share of the width, so the bar doesn't shift when the title, icon
  // and variant change with isSaved.
  return (
    <Row gap="md" align="stretch" style={[styles.bar, { padding: spacing.md, borderColor: colors.border }]}>
      <Button
        title={t('mbti.shareToStory')}
        variant="quiet"
        icon="share-outline"
        onPress={onShare}
        style={styles.button}
      />
      <Button
        title={t(isSaved ? 'log.savedButton' : 'common.save')}
        variant={isSaved ? 'soft' : 'quiet'}
        icon={isSaved ? 'heart' : 'heart-outline'}
        onPress={onToggleSave}
        style={styles.button}
      />
    </Row>
  );
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: StyleSheet.hairlineWidth },
  button: { flex: 1, minHeight: 48 },
});
