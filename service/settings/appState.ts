import type { FeatureAvailability } from '@ambrel/api-client';
import { FeatureKey } from '@ambrel/domain';

import type { Service } from '../types';
import { EVERYBODY, table } from '../store';

/** What the service says about the app as a whole. */
export interface AppState {
  maintenanceMode: boolean;
  updateStatus: 'update_required' | 'update_recommended' | null;
  features: FeatureAvailability;
  /** Of the privacy policy and the terms for AI. A new version asks for consent again. */
  consentVersion: string;
}

const DEFAULTS: AppState = {
  maintenanceMode: false,
  updateStatus: null,
  features: Object.fromEntries(Object.values(FeatureKey).map((key) => [key, true])),
  consentVersion: '1.0',
};

const appStates = table<AppState>('app-state');

export const appState = ({ store }: Service): AppState =>
  store.rows(appStates, EVERYBODY).get('current') ?? DEFAULTS;

export const changeAppState = (service: Service, change: Partial<AppState>): AppState =>
  service.store.rows(appStates, EVERYBODY).put('current', { ...appState(service), ...change });
