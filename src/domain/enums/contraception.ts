/**
 * Text values for methods and for the events that happen to them. Neither enum says which event
 * fits which method, so a pair of them needs a check elsewhere.
 */
export enum ContraceptionMethodType {
  /** The combined pill. */
  COC = 'COC',
  /** The progestin-only pill. */
  POP = 'POP',
  PATCH = 'PATCH',
  RING = 'RING',
  IUD_HORMONAL = 'IUD_HORMONAL',
  IUD_COPPER = 'IUD_COPPER',
  IMPLANT = 'IMPLANT',
  INJECTION = 'INJECTION',
  CONDOM_DEFAULT = 'CONDOM_DEFAULT',
  /** Fertility awareness. */
  FAM = 'FAM',
  WITHDRAWAL = 'WITHDRAWAL',
  NONE = 'NONE',
  EMERGENCY = 'EMERGENCY',
}

export enum ContraceptionEventType {
  APPLIED = 'APPLIED',
  REMOVED = 'REMOVED',
  INSERTED = 'INSERTED',
  INJECTED = 'INJECTED',
  REPLACED = 'REPLACED',
}
