import { useTts } from '@ambrel/api-client';
import { useEffect, useRef, useState } from 'react';

import { playSound } from '@/platform/audio';
import { deleteTemporaryFile, writeTemporaryFile } from '@/platform/temporaryFile';

export function useReadAloud(content: string) {
  const { mutateAsync: speak, isPending: isLoading } = useTts();
  const [isPlaying, setIsPlaying] = useState(false);
  const stop = useRef<(() => void) | null>(null);
  const isGone = useRef(false);

  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      stop.current?.();
    };
  }, []);

  const toggle = async () => {
    if (isPlaying) return stop.current?.();
    try {
      const speech = { name: `tts-${Date.now()}.mp3`, type: 'audio/mpeg', content: await speak(content) };
      const file = await writeTemporaryFile(speech);
      if (isGone.current) return deleteTemporaryFile(file);
      setIsPlaying(true);
      stop.current = playSound(file.uri, () => {
        setIsPlaying(false);
        deleteTemporaryFile(file); // it speaks of her health
      });
    } catch {
      setIsPlaying(false); // the text is there to be read
    }
  };

  return { isLoading, isPlaying, toggle };
}
