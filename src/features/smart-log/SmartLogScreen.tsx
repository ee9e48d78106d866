/*
 * Puts the smart log chat on screen: a header, the talk or its placeholder, and the composer
 * below. Availability is a gate with three outcomes: false redirects to the profile tab, true
 * mounts Chat, and a value not yet known shows the placeholder. Chat calls useSmartLogScreen once
 * and hands its model down, so header, list and composer work on the same state. Item turns a tool
 * action into a card, and text, finished or still streaming, into a ChatBubble.
 */
import { Redirect } from 'expo-router';
import { FlatList, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  Button,
  columnOf,
  EmptyState,
  MessageBubble,
  plainText,
  Row,
  ScreenContainer,
  Skeleton,
  Stack,
  Text,
  TypingIndicator,
  useAiAvailable,
  useNewestInView,
  useTheme,
} from '@/ui';
import { SmartLogComposer } from './composer/SmartLogComposer';
import type { SmartLogItem } from './conversation';
import { PhotoGrid } from './messages/PhotoGrid';
import { ToolActionCard } from './messages/ToolActionCard';
import { TtsButton } from './messages/TtsButton';
import { useSmartLogScreen } from './useSmartLogScreen';

/** Nothing reaches the assistant without her consent. Until the service has told about that, the chat waits. */
export function SmartLogScreen() {
  const isAvailable = useAiAvailable();
  // The comparison is strict because a plain falsy test would also send her away while the answer
  // is still pending.
  if (isAvailable === false) return <Redirect href="/(app)/(tabs)/profile" />;
  return (
    <ScreenContainer scroll={false}>{isAvailable ? <Chat /> : <ConversationPlaceholder />}</ScreenContainer>
  );
}

function Chat() {
  // Called here and not in SmartLogScreen, so that the hook doesn't run before the assistant is
  // known to be available.
  const model = useSmartLogScreen();
  return (
    <View style={styles.column}>
      <Header onNewChat={model.handleNewChat} onClose={model.handleClose} />
      {model.isRestoring ? (
        <ConversationPlaceholder />
      ) : (
        <Conversation messages={model.messages} isSending={model.isSending} />
      )}
      <SmartLogComposer {...model} />
    </View>
  );
}

function Header({ onNewChat, onClose }: { onNewChat: () => void; onClose: () => void }) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  return (
    <Row style={{ paddingHorizontal: spacing.md, paddingVertical: spacing.sm }}>
      <Text variant="subheading" accessibilityRole="header" style={styles.title}>
        {t('smartLog.title')}
      </Text>
      <Button title={t('smartLog.newChat')} variant="ghost" size="small" onPress={onNewChat} />
      <Button title={t('smartLog.close')} variant="ghost" size="small" onPress={onClose} />
    </Row>
  );
}

function Conversation({ messages, isSending }: { messages: SmartLogItem[]; isSending: boolean }) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const list = useNewestInView(messages.length);

  // A streaming item comes last and shows progress by itself, so the indicator gives way to it.
  // While sending, a list that ends with her message or a tool action still counts as waiting.
  const isWaiting = isSending && messages.at(-1)?.type !== 'streaming';
  // Items have no id, so their position is the key, and two equal messages stay apart. The empty
  // state is held back while sending.
  return (
    <FlatList
      {...list}
      data={messages}
      keyExtractor={(_item, index) => String(index)}
      renderItem={({ item }) => <Item item={item} />}
      style={styles.fill}
      contentContainerStyle={{ padding: spacing.md }}
      keyboardShouldPersistTaps="handled"
      ListEmptyComponent={
        isSending ? null : <EmptyState icon="sparkles" title={t('smartLog.tellAboutDay')} />
      }
      ListFooterComponent={isWaiting ? <TypingIndicator label={t('mbti.thinking')} /> : null}
    />
  );
}

function Item({ item }: { item: SmartLogItem }) {
  switch (item.type) {
    case 'tool_action':
      return <ToolActionCard action={item.action} />;
    case 'streaming':
      // The block at the end marks text that is still growing. The finished answer arrives as a
      // 'message' and is drawn without it.
      return <ChatBubble role="assistant" content={`${item.content} ▂`} />;
    case 'message':
      return <ChatBubble {...item} />;
  }
}

interface ChatBubbleProps {
  role: 'user' | 'assistant';
  content: string;
  imageUrls?: string[];
  isVoice?: boolean;
}

function ChatBubble({ role, content, imageUrls = [], isVoice = false }: ChatBubbleProps) {
  const { t, labelled } = useI18nContext();
  // Her bubble gets the voice mark if she spoke; the assistant's gets the read-aloud button
  // instead. The label for the assistant goes through plainText, hers is used as it stands.
  const isHers = role === 'user';
  return (
    <MessageBubble
      role={role}
      content={content}
      variant="solid"
      accessibilityLabel={
        isHers ? labelled('You', content) : labelled(t('features.aiChat.name'), plainText(content))
      }
      header={imageUrls.length > 0 && <PhotoGrid imageUrls={imageUrls} />}
      footer={
        isHers ? (
          isVoice && (
            <Text variant="caption" color="background" style={styles.voice}>
              🎙 Voice
            </Text>
          )
        ) : (
          <TtsButton content={content} />
        )
      }
    />
  );
}

/**
 * Sides of the three grey bubbles, imitating an exchange: assistant, user, assistant.
 */
const PLACEHOLDERS = ['flex-start', 'flex-end', 'flex-start'] as const;

/**
 * Stands in both for the whole chat while availability is unknown and for the list alone during a
 * restore. It is announced as one progress bar.
 */
function ConversationPlaceholder() {
  const { t } = useI18nContext();
  const { spacing, borderRadius } = useTheme().theme;
  return (
    <Stack
      accessibilityRole="progressbar"
      accessibilityLabel={t('smartLog.title')}
      gap="md"
      style={[styles.fill, { padding: spacing.md }]}>
      {PLACEHOLDERS.map((alignSelf, index) => (
        <View key={index} style={{ width: '70%', alignSelf }}>
          <Skeleton height={44} borderRadius={borderRadius.lg} />
        </View>
      ))}
    </Stack>
  );
}

/**
 * The title takes the free width and so pushes both buttons to the end of the row.
 */
const styles = StyleSheet.create({
  column: { flex: 1, ...columnOf('chat') },
  title: { flex: 1 },
  fill: { flex: 1 },
  voice: { marginTop: 4, opacity: 0.7 },
});
