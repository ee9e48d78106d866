import {
  useMbtiResult,
  useSendMbtiMessage,
  useStartMbtiTest,
  type MbtiMessage,
  type MbtiResult,
  type MbtiSession,
} from '@ambrel/api-client';
import { useEffect, useEffectEvent, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { announce } from '@/platform/announce';
import { plainText, useOneAtATime, useSaveEach } from '@/ui';

/** The conversation with the assistant, from its first question to her type. It begins when it is first shown. */
export function useMbtiChat() {
  const { t } = useI18nContext();
  const { mutateAsync: start, isError: hasNotBegun } = useStartMbtiTest();
  const { mutateAsync: send } = useSendMbtiMessage();
  const { refetch: readResult } = useMbtiResult();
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

  /** Shows the test as the service has it. */
  const show = ({ sessionId: id, history, message }: MbtiSession) => {
    const said = history?.length ? history : [message].filter((first) => first !== undefined);
    setSessionId(id);
    setMessages(said);
    return said;
  };

  const begin = () => run(() => tryTo(async () => show(await start()), { failure: t('mbti.startError') }));
  const beginOnce = useEffectEvent(begin);
  useEffect(() => void beginOnce(), []);

  const answer = (id: string, content: string) =>
    run(async () => {
      setInputText('');
      add({ id: `user-${Date.now()}`, role: 'user', content });
      const hasArrived = await tryTo(
        async () => {
          const reply = await send({ sessionId: id, content }).catch(async (failure: unknown) => {
            if (!(await hasGoneOn(id))) throw failure;
          });
          if (!reply) return;
          if (reply.message) add(reply.message);
          if (reply.completed && reply.result) setResult(reply.result);
        },
        { failure: t('mbti.sendError') },
      );
      if (!hasArrived) setInputText((typed) => (typed.trim() ? typed : content));
    });

  /**
   * Whether what she said has arrived, though no answer came. Then the next question is there, and she sees it before she says
   * more: until it is known, "Send" asks for it.
   */
  const hasGoneOn = async (id: string) => {
    setSessionId(null);
    const test = await start();
    if (test.sessionId === id) return show(test).length > messages.length;
    setResult((await readResult()).data ?? null); // it was her last answer: the service would begin anew
    return true;
  };

  const handleSend = () => {
    const content = inputText.trim();
    if (sessionId === null)
      void begin(); // what she has typed waits for the first question
    else if (content) void answer(sessionId, content);
  };

  return { messages, inputText, setInputText, handleSend, isLoading, hasNotBegun, result };
}
