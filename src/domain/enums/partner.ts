export enum PartnerType {
  LINKED = 'LINKED',
  KNOWN = 'KNOWN',
  VIRTUAL = 'VIRTUAL',
}

export enum PartnerStatus {
  PENDING = 'PENDING',
  ACTIVE = 'ACTIVE',
  REJECTED = 'REJECTED',
  UNLINKED = 'UNLINKED',
}

/** CUSTOM names every scope that is none of the others. */
export enum SharingPreset {
  FULL = 'FULL',
  CYCLE_AND_MOOD = 'CYCLE_AND_MOOD',
  CYCLE_ONLY = 'CYCLE_ONLY',
  MINIMAL = 'MINIMAL',
  CUSTOM = 'CUSTOM',
}
