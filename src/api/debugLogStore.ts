import { create } from 'zustand';

import type { DebugLogEntry } from './debugCapture';

const MAX_ENTRIES = 200;

interface DebugLogState {
  /** The newest first. */
  logs: DebugLogEntry[];
  addLog: (entry: DebugLogEntry) => void;
  clearLogs: () => void;
}

/** The latest exchanges with the service, for whoever hands `addLog` to `configureDebugLogger`. The app never does. */
export const useDebugLogStore = create<DebugLogState>((set) => ({
  logs: [],
  addLog: (entry) => set(({ logs }) => ({ logs: [entry, ...logs].slice(0, MAX_ENTRIES) })),
  clearLogs: () => set({ logs: [] }),
}));
