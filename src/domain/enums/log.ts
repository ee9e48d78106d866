/**
 * Closed sets of text values for what a daily log can hold and where an entry comes from. They
 * carry no order or score of their own.
 */
export enum DataConfidence {
  CONFIRMED = 'CONFIRMED',
  PREDICTED = 'PREDICTED',
  AI_ASSISTED = 'AI_ASSISTED',
}

export enum CervicalMucus {
  DRY = 'DRY',
  STICKY = 'STICKY',
  CREAMY = 'CREAMY',
  WATERY = 'WATERY',
  EGG_WHITE = 'EGG_WHITE',
}

export enum CervixHeight {
  LOW = 'LOW',
  MEDIUM = 'MEDIUM',
  HIGH = 'HIGH',
}

/**
 * MEDIUM is the same text here as in CervixHeight, so the bare value doesn't tell which of the two
 * was meant.
 */
export enum CervixFirmness {
  FIRM = 'FIRM',
  MEDIUM = 'MEDIUM',
  SOFT = 'SOFT',
}

export enum CervixOpenness {
  CLOSED = 'CLOSED',
  PARTIALLY_OPEN = 'PARTIALLY_OPEN',
  OPEN = 'OPEN',
}

export enum ProtectionType {
  CONDOM = 'CONDOM',
  PILL = 'PILL',
  IUD = 'IUD',
  WITHDRAWAL = 'WITHDRAWAL',
  NONE = 'NONE',
  OTHER = 'OTHER',
}

export enum TestPhotoType {
  PREGNANCY = 'PREGNANCY',
  OVULATION = 'OVULATION',
}

/**
 * NONE is a text and therefore truthy: a plain check for a value doesn't tell it from MILD.
 */
export enum Swelling {
  NONE = 'NONE',
  MILD = 'MILD',
  SEVERE = 'SEVERE',
}

export enum Nausea {
  NONE = 'NONE',
  MORNING = 'MORNING',
  ALL_DAY = 'ALL_DAY',
}

export enum FetalMovement {
  NONE = 'NONE',
  FELT = 'FELT',
  ACTIVE = 'ACTIVE',
}

export enum LogSource {
  MANUAL = 'MANUAL',
  AI_SMART_LOG = 'AI_SMART_LOG',
  HEALTH_KIT = 'HEALTH_KIT',
}
