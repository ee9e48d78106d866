export { AuthProvider } from './AuthProvider';
export { authStorage } from './authStorage';
export { useAuthStore } from './authStore';
export { biometricService } from './biometricService';
export { endSession } from './endSession';
export { useOnboardingStore } from './onboardingStore';
export { withTimeoutFallback } from './withTimeoutFallback';
