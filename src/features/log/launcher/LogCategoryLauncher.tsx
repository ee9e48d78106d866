import { LogOptionCategory, type LogFieldName } from '@ambrel/domain';
import { memo, useCallback, useRef } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { IconButton, Row, Stack, Text, useReaderFocus, useTheme, type ReaderFocus } from '@/ui';
import { useLogFormValue } from '../form/LogFormContext';
import { LOG_FIELDS, nameOf, summaryOf, type SummaryWords } from '../logFields';
import { LogSectionCard } from '../LogSectionCard';
import { useLogChoices } from '../options/useLogChoices';
import { hasLargeText } from '../sections/TileGrid';
import { CategoryTile } from './CategoryTile';

interface LogCategoryLauncherProps {
  /** In the order in which both the open and the closed ones are shown. */
  fields: LogFieldName[];
  expanded: ReadonlySet<LogFieldName>;
  /** The one that has opened or closed last. */
  last?: LogFieldName;
  toggle: (field: LogFieldName) => void;
  /** Brings what has opened at this height of the form into view. */
  reveal?: (top: number) => void;
}

/** The fields of the day: the open ones in full, the others as tiles that say what they hold. */
export const LogCategoryLauncher = memo(function LogCategoryLauncher(props: LogCategoryLauncherProps) {
  const { fields, expanded, last, toggle, reveal } = props;
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const { spacing } = useTheme().theme;
  const { labelOf: moodLabel } = useLogChoices(LogOptionCategory.MOOD);
  const top = useRef(0);
  const revealField = useCallback((y: number) => reveal?.(top.current + y), [reveal]);
  const focus = useReaderFocus(expanded);
  const open = fields.filter((field) => expanded.has(field));
  const closed = fields.filter((field) => !expanded.has(field));

  return (
    <Stack
      onLayout={({ nativeEvent }) => {
        top.current = nativeEvent.layout.y;
      }}
      gap="md">
      {open.map((field) => (
        <OpenField
          key={field}
          field={field}
          toggle={toggle}
          onOpen={revealField}
          focus={field === last ? focus : undefined}
        />
      ))}
      {open.length > 0 && closed.length > 0 && (
        <Text variant="caption" style={{ marginTop: spacing.xs }}>
          {t('log.moreToLog')}
        </Text>
      )}
      <Row gap="sm" wrap>
        {closed.map((field) => (
          <ClosedField
            key={field}
            field={field}
            words={{ t, te, moodLabel }}
            toggle={toggle}
            focus={field === last ? focus : undefined}
          />
        ))}
        {closed.length % 2 === 1 && !hasLargeText() && <View style={styles.tile} />}
      </Row>
    </Stack>
  );
});

interface FieldProps {
  field: LogFieldName;
  toggle: (field: LogFieldName) => void;
  /** For its heading while it is open, and for its tile. */
  focus: ReaderFocus | undefined;
}

type OpenFieldProps = FieldProps & {
  /** Runs once, when it is known how far down the launcher the field stands. */
  onOpen: (y: number) => void;
};

const OpenField = memo(function OpenField({ field, toggle, onOpen, focus }: OpenFieldProps) {
  const { t, labelled } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const isPlaced = useRef(false);
  const { Section } = LOG_FIELDS[field];
  if (!Section) return null;

  const name = nameOf(field, t);
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    if (!isPlaced.current) onOpen(nativeEvent.layout.y);
    isPlaced.current = true;
  };
  return (
    <View onLayout={handleLayout}>
      <LogSectionCard field={field} title={name} focus={focus}>
        <Section />
      </LogSectionCard>
      <View style={[styles.collapse, { top: spacing.md, end: spacing.xs }]}>
        <IconButton
          icon="chevron-up"
          color={colors.textSecondary}
          accessibilityLabel={labelled(t('log.hideExtraFields'), name)}
          onPress={() => toggle(field)}
        />
      </View>
    </View>
  );
});

/** Rendered again only when its own summary changes. */
function ClosedField({ field, words, toggle, focus }: FieldProps & { words: SummaryWords }) {
  const summary = useLogFormValue((form) => summaryOf(field, form, words));
  return (
    <CategoryTile
      field={field}
      label={nameOf(field, words.t)}
      summary={summary}
      hint={words.t('log.tapToLog')}
      onPress={() => toggle(field)}
      focus={focus}
      style={[styles.tile, hasLargeText() && styles.wide]}
    />
  );
}

const styles = StyleSheet.create({
  tile: { flexBasis: '40%', flexGrow: 1 },
  wide: { flexBasis: '100%' },
  collapse: { position: 'absolute' },
});
