export { AuthProvider } from './AuthProvider';
export { authStorage } from './authStorage';
export { useAuthStore } from './authStore';
export { biometricService } from './biometricService';
export { DRAFT_LIFETIME_MS } from './dropOldDraft';
export { endSession } from './endSession';
export { useOnboardingStore } from './onboardingStore';
export { useRole } from './useRole';
export { currentUser, useUser } from './useUser';
