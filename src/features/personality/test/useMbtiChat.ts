import { useSendMbtiMessage, useStartMbtiTest, type MbtiMessage, type MbtiResult } from '@ambrel/api-client';
import { useEffect, useEffectEvent, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { announce } from '@/platform/announce';
import { plainText, useOneAtATime, useSaveEach } from '@/ui';

/** The conversation with the assistant, from its first question to her type. It begins when it is first shown. */
export function useMbtiChat() {
  const { t } = useI18nContext();
  const { mutateAsync: start, isError: hasNotBegun } = useStartMbtiTest();
  const { mutateAsync: send } = useSendMbtiMessage();
  const { run, isRunning: isLoading } = useOneAtATime();
  const tryTo = useSaveEach();
  const [sessionId, setSessionId] = useState<string | null>(null);
  const [messages, setMessages] = useState<MbtiMessage[]>([]);
  const [inputText, setInputText] = useState('');
  const [result, setResult] = useState<MbtiResult | null>(null);

  const newest = messages.at(-1);
  useEffect(() => {
    if (newest?.role === 'assistant') announce(plainText(newest.content));
  }, [newest]);

  const add = (message: MbtiMessage) => setMessages((earlier) => [...earlier, message]);

  const begin = () =>
    run(() =>
      tryTo(
        async () => {
          const { sessionId: id, history, message } = await start();
          setSessionId(id);
          setMessages(history?.length ? history : [message]);
        },
        { failure: t('mbti.startError') },
      ),
    );
  const beginOnce = useEffectEvent(begin);
  useEffect(() => void beginOnce(), []);

  const answer = (id: string, content: string) =>
    run(async () => {
      setInputText('');
      add({ id: `user-${Date.now()}`, role: 'user', content });
      const hasArrived = await tryTo(
        async () => {
          const { message, completed, result: found } = await send({ sessionId: id, content });
          add(message);
          if (completed && found) setResult(found);
        },
        { failure: t('mbti.sendError') },
      );
      if (!hasArrived) setInputText((typed) => (typed.trim() ? typed : content));
    });

  const handleSend = () => {
    const content = inputText.trim();
    if (sessionId === null)
      void begin(); // what she has typed waits for the first question
    else if (content) void answer(sessionId, content);
  };

  return { messages, inputText, setInputText, handleSend, isLoading, hasNotBegun, result };
}
