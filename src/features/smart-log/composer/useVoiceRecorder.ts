import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useRecorder } from '@/platform/audio';
import { useIsShut } from '@/platform/shut';

const MAX_SECONDS = 180;

interface VoiceRecorderOptions {
  onRecordingComplete: (uri: string) => void;
  /** It may not be recorded, or nothing was. */
  onFailure: () => void;
}

/** Records from the moment it is shown, for three minutes at most. */
export function useVoiceRecorder({ onRecordingComplete, onFailure }: VoiceRecorderOptions) {
  const recorder = useRecorder();
  const [startedAt, setStartedAt] = useState<number | null>(null);
  const [duration, setDuration] = useState(0);
  const isDone = useRef(false);

  const hasStarted = useEffectEvent((isRecording: boolean) => {
    if (isRecording) setStartedAt(Date.now());
    else onFailure();
  });
  useEffect(() => {
    recorder
      .start()
      .catch(() => false)
      .then(hasStarted);
  }, [recorder]);

  /** Only the first press counts: a second one would hand over the same recording. */
  const end = async (): Promise<string | null> => {
    if (isDone.current || startedAt === null) return null;
    isDone.current = true;
    setStartedAt(null);
    return recorder.stop().catch(() => null);
  };
  const stopRecording = async () => {
    if (isDone.current || startedAt === null) return;
    const uri = await end();
    if (uri) onRecordingComplete(uri);
    else onFailure();
  };

  const isShut = useIsShut();
  const endUnheard = useEffectEvent(() => void stopRecording());
  useEffect(() => {
    if (isShut && startedAt !== null) endUnheard(); // it would go on with whoever holds the phone by then
  }, [isShut, startedAt]);

  const tick = useEffectEvent((start: number) => {
    const seconds = Math.floor((Date.now() - start) / 1000);
    setDuration(seconds);
    if (seconds >= MAX_SECONDS) void stopRecording();
  });
  useEffect(() => {
    if (startedAt === null) return;
    const timer = setInterval(() => tick(startedAt), 1000);
    return () => clearInterval(timer);
  }, [startedAt]);

  return { isRecording: startedAt !== null, duration, stopRecording, cancelRecording: end };
}
