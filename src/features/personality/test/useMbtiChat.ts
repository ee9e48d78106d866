import { useSendMbtiMessage, useStartMbtiTest, type MbtiMessage, type MbtiResult } from '@ambrel/api-client';
import { useEffect, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useSnackbar } from '@/ui';

/** The conversation with the assistant, from its first question to her type. It begins when it is first shown. */
export function useMbtiChat() {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const { mutate: start, isPending: isStarting } = useStartMbtiTest();
  const { mutate: send, isPending: isSending } = useSendMbtiMessage();
  const [sessionId, setSessionId] = useState<string | null>(null);
  const [messages, setMessages] = useState<MbtiMessage[]>([]);
  const [inputText, setInputText] = useState('');
  const [result, setResult] = useState<MbtiResult | null>(null);

  const isLoading = isStarting || isSending;
  const add = (message: MbtiMessage) => setMessages((earlier) => [...earlier, message]);

  useEffect(() => {
    start(undefined, {
      onSuccess: ({ sessionId: id, history, message }) => {
        setSessionId(id);
        setMessages(history?.length ? history : [message]);
      },
      onError: () => show({ message: t('mbti.startError'), type: 'error' }),
    });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- one test for each visit
  }, []);

  const handleSend = () => {
    const content = inputText.trim();
    if (sessionId === null || content === '' || isLoading) return;
    setInputText('');
    add({ id: `user-${Date.now()}`, role: 'user', content });
    send(
      { sessionId, content },
      {
        onSuccess: ({ message, completed, result: found }) => {
          add(message);
          if (completed && found) setResult(found);
        },
        onError: () => show({ message: t('mbti.sendError'), type: 'error' }),
      },
    );
  };

  return { messages, inputText, setInputText, handleSend, isLoading, result };
}
