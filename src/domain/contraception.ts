import { ContraceptionEventType, ContraceptionMethodType } from './enums/contraception';

const { COC, POP, PATCH, RING, IUD_HORMONAL, IUD_COPPER, IMPLANT, INJECTION } = ContraceptionMethodType;
const { APPLIED, REMOVED, INSERTED, INJECTED, REPLACED } = ContraceptionEventType;

type Methods = readonly ContraceptionMethodType[];
type ByMethod<T> = Readonly<Partial<Record<ContraceptionMethodType, T>>>;

/** Taken as a pill every day. */
export const DAILY_INTAKE_METHODS: Methods = [COC, POP];

/** Followed by what happened to them (a patch applied, a ring removed) and not by daily intakes. */
export const EVENT_TRACKED_METHODS: Methods = [PATCH, RING, INJECTION, IUD_HORMONAL, IUD_COPPER, IMPLANT];

export const VALID_EVENT_TYPES_BY_METHOD: ByMethod<readonly ContraceptionEventType[]> = {
  PATCH: [APPLIED, REMOVED, REPLACED],
  RING: [INSERTED, REMOVED],
  INJECTION: [INJECTED],
  IUD_HORMONAL: [INSERTED, REMOVED],
  IUD_COPPER: [INSERTED, REMOVED],
  IMPLANT: [INSERTED, REMOVED],
};

export const OVULATION_SUPPRESSING_METHODS: Methods = [
  COC,
  POP,
  PATCH,
  RING,
  IUD_HORMONAL,
  IMPLANT,
  INJECTION,
];

interface CycleImpact {
  /** In days. */
  expectedLength?: number;
  suppressesPeriod?: boolean;
}

export const METHOD_CYCLE_IMPACT: ByMethod<Readonly<CycleImpact>> = {
  COC: { expectedLength: 28 },
  IUD_HORMONAL: { suppressesPeriod: true },
  IMPLANT: { suppressesPeriod: true },
  INJECTION: { suppressesPeriod: true },
};

/** Whoever does not ovulate has no fertile days to be shown. */
export function shouldHideFertileWindow({
  methodType,
}: {
  methodType?: ContraceptionMethodType | null;
}): boolean {
  return !!methodType && OVULATION_SUPPRESSING_METHODS.includes(methodType);
}
