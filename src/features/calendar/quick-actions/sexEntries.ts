/*
 * Translates between the three chips of a day and the entries that are stored. kindOf reads an
 * entry as one of the chips, newEntry goes the other way, and withChoice uses both to build the
 * full list after a press. The two directions have to agree, or a chip would not show as selected
 * once its entry was stored.
 */
import { toActivityInput, type SexualActivityEntry } from '@ambrel/api-client';
import { ContraceptionMethodType, ProtectionType, SexualActivityType } from '@ambrel/domain';

export enum SexQuickKind {
  PROTECTED = 'PROTECTED',
  UNPROTECTED = 'UNPROTECTED',
  SOLO = 'SOLO',
}

/**
 * A method that is not listed, or no method at all, ends up as OTHER in newEntry, which kindOf
 * still reads as protected.
 */
const METHOD_PROTECTION_TYPE: Partial<Record<ContraceptionMethodType, ProtectionType>> = {
  [ContraceptionMethodType.CONDOM_DEFAULT]: ProtectionType.CONDOM,
  [ContraceptionMethodType.COC]: ProtectionType.PILL,
  [ContraceptionMethodType.POP]: ProtectionType.PILL,
  [ContraceptionMethodType.IUD_HORMONAL]: ProtectionType.IUD,
  [ContraceptionMethodType.IUD_COPPER]: ProtectionType.IUD,
  [ContraceptionMethodType.WITHDRAWAL]: ProtectionType.WITHDRAWAL,
};

export function kindOf({ activityType, protectionType }: SexualActivityEntry): SexQuickKind {
  // Asked first, because newEntry gives a solo entry no protection, and it would otherwise read as
  // unprotected.
  if (activityType === SexualActivityType.MASTURBATION) return SexQuickKind.SOLO;
  const isUnprotected = !protectionType || protectionType === ProtectionType.NONE;
  return isUnprotected ? SexQuickKind.UNPROTECTED : SexQuickKind.PROTECTED;
}

interface NewEntry {
  kind: SexQuickKind;
  activeMethodType?: ContraceptionMethodType;
}

function newEntry({ kind, activeMethodType }: NewEntry): SexualActivityEntry {
  const isSolo = kind === SexQuickKind.SOLO;
  const protection = {
    [SexQuickKind.SOLO]: null,
    [SexQuickKind.UNPROTECTED]: ProtectionType.NONE,
    [SexQuickKind.PROTECTED]:
      (activeMethodType && METHOD_PROTECTION_TYPE[activeMethodType]) ?? ProtectionType.OTHER,
  };
  return {
    hadSex: true,
    activityType: isSolo ? SexualActivityType.MASTURBATION : SexualActivityType.PARTNERED,
    protectionType: protection[kind],
    orgasm: null,
    partnerId: null,
    partnerType: null,
  };
}

interface Choice extends NewEntry {
  isChosen: boolean;
}

/** The entries of a day once a chip was pressed. The service replaces the whole list, so the others go along. */
export function withChoice(
  entries: SexualActivityEntry[],
  { isChosen, ...choice }: Choice,
): SexualActivityEntry[] {
  const isOfKind = (entry: SexualActivityEntry) => kindOf(entry) === choice.kind;
  const stored = entries.map(toActivityInput);
  // Takes away all entries of the kind: with two condom entries and a solo one, unselecting the
  // protected chip leaves the solo one.
  if (!isChosen) return stored.filter((entry) => !isOfKind(entry));
  // An entry of the kind that is there already is kept, and no second one is added.
  return stored.some(isOfKind) ? stored : [...stored, newEntry(choice)];
}
