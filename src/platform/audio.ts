import {
  createAudioPlayer,
  RecordingPresets,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
  useAudioRecorder,
  type AudioMode,
} from 'expo-audio';
import { useMemo } from 'react';

import { askOtherApp } from './otherApp';
import { isShut, onShutChange } from './shut';

const QUIET: AudioMode = {
  allowsRecording: false,
  playsInSilentMode: true,
  interruptionMode: 'doNotMix',
  shouldPlayInBackground: false,
  shouldRouteThroughEarpiece: false,
};

/** The microphone. A recording that is still running ends with the component. */
export function useRecorder() {
  const recorder = useAudioRecorder(RecordingPresets.HIGH_QUALITY);
  return useMemo(
    () => ({
      /** Asks whether it may. False when it may not. */
      async start(): Promise<boolean> {
        const { granted } = await askOtherApp(requestRecordingPermissionsAsync);
        if (!granted) return false;
        await setAudioModeAsync({ ...QUIET, allowsRecording: true });
        await recorder.prepareToRecordAsync();
        recorder.record();
        return true;
      },
      /** Answers the address of the recording, or null when there is none. */
      async stop(): Promise<string | null> {
        await recorder.stop();
        await setAudioModeAsync(QUIET);
        return recorder.uri || null;
      },
    }),
    [recorder],
  );
}

/**
 * Plays a file until its end, or until the app is shut: the phone would play on as soon as anyone comes back to it. Returns
 * what stops it before. `onEnd` is called once in any case.
 */
export function playSound(uri: string, onEnd: () => void): () => void {
  const player = createAudioPlayer({ uri });
  let hasEnded = false;
  const end = () => {
    if (hasEnded) return;
    hasEnded = true;
    stopWatching();
    subscription.remove();
    player.remove();
    onEnd();
  };
  const subscription = player.addListener(
    'playbackStatusUpdate',
    ({ didJustFinish }) => didJustFinish && end(),
  );
  const stopWatching = onShutChange(end);
  if (isShut()) end();
  else player.play();
  return end;
}
