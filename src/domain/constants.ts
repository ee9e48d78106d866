export const MEDICAL_DISCLAIMER =
  'Ambrel is not a medical device. It does not diagnose, treat, cure, or prevent any disease. Predictions are estimates, not medical advice. Always consult a healthcare professional.';

/** The lifetime of a signed link to a stored file. */
export const SIGNED_URL_TTL_SECONDS = 3600;
