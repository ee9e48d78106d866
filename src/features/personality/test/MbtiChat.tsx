/*
 * Draws the conversation as a list of bubbles with a field for the answer below it; the state and
 * the steps come from useMbtiChat. If the start failed and the list is empty, a retry takes its
 * place. A result is put under the last message, and the field goes away.
 */
import { FlatList, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Composer, ErrorRetry, MessageBubble, TypingIndicator, useNewestInView, useTheme } from '@/ui';
import { Result } from '../result/Result';
import { useMbtiChat } from './useMbtiChat';

const MAX_ANSWER_LENGTH = 500;

export function MbtiChat() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const chat = useMbtiChat();
  // A start that failed lets "Send" work with an empty field, since handleSend then starts again;
  // otherwise spaces alone are not enough.
  const { messages, inputText, setInputText, handleSend, isLoading, hasNotBegun, result } = chat;
  // The result counts as one more entry, so that its arrival changes the count as a message does:
  // 12 messages and a result make 13.
  const list = useNewestInView(messages.length + (result ? 1 : 0));

  return (
    <View style={styles.fill}>
      <FlatList
        {...list}
        data={messages}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <MessageBubble role={item.role} content={item.content} />}
        contentContainerStyle={{ padding: spacing.md }}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={hasNotBegun ? <ErrorRetry onRetry={handleSend} /> : null}
        ListFooterComponent={
          <>
            {isLoading && !result && <TypingIndicator label={t('mbti.thinking')} />}
            {result && <Result result={result} />}
          </>
        }
      />
      {!result && (
        <Composer
          value={inputText}
          onChangeText={setInputText}
          onSend={handleSend}
          placeholder={t('mbti.placeholder')}
          sendLabel={t('mbti.send')}
          canSend={hasNotBegun || inputText.trim() !== ''}
          maxLength={MAX_ANSWER_LENGTH}
          isBusy={isLoading}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
