import { useSendMbtiMessage, useStartMbtiTest, type MbtiMessage, type MbtiResult } from '@ambrel/api-client';
import { useEffect, useEffectEvent, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useOneAtATime, useSnackbar } from '@/ui';

/** The conversation with the assistant, from its first question to her type. It begins when it is first shown. */
export function useMbtiChat() {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const { mutateAsync: start, isError: hasNotBegun } = useStartMbtiTest();
  const { mutateAsync: send } = useSendMbtiMessage();
  const { run, isRunning: isLoading } = useOneAtATime();
  const [sessionId, setSessionId] = useState<string | null>(null);
  const [messages, setMessages] = useState<MbtiMessage[]>([]);
  const [inputText, setInputText] = useState('');
  const [result, setResult] = useState<MbtiResult | null>(null);

  const add = (message: MbtiMessage) => setMessages((earlier) => [...earlier, message]);

  const begin = () =>
    run(async () => {
      try {
        const { sessionId: id, history, message } = await start();
        setSessionId(id);
        setMessages(history?.length ? history : [message]);
      } catch {
        show({ message: t('mbti.startError'), type: 'error' });
      }
    });
  const beginOnce = useEffectEvent(begin);
  useEffect(() => void beginOnce(), []);

  const answer = (id: string, content: string) =>
    run(async () => {
      setInputText('');
      add({ id: `user-${Date.now()}`, role: 'user', content });
      try {
        const { message, completed, result: found } = await send({ sessionId: id, content });
        add(message);
        if (completed && found) setResult(found);
      } catch {
        show({ message: t('mbti.sendError'), type: 'error' });
        setInputText((typed) => (typed.trim() ? typed : content));
      }
    });

  const handleSend = () => {
    const content = inputText.trim();
    if (sessionId === null)
      void begin(); // what she has typed waits for the first question
    else if (content) void answer(sessionId, content);
  };

  return { messages, inputText, setInputText, handleSend, isLoading, hasNotBegun, result };
}
