import { MBTI_TYPES } from '@ambrel/domain';

interface EnumMember<Value> {
  values: Record<string, Value>;
  value: unknown;
  fallback: Value;
}

/** Turns free text from the service into a member that we know. */
export const toEnum = <Value extends string | number>({
  values,
  value,
  fallback,
}: EnumMember<Value>): Value => Object.values(values).find((member) => member === value) ?? fallback;

/** The key of an enum value's text: `enumKey('medications.cat', 'SUPPLEMENT')`. The compiler knows whether it exists. */
export const enumKey = <Namespace extends string, Key extends string | number>(
  namespace: Namespace,
  key: Key,
) => `${namespace}.${key}` as const;

/** The personality type of a code such as "INTJ", if there is one. */
export const mbtiTypeInfo = (code: string | null | undefined) =>
  Object.entries(MBTI_TYPES).find(([type]) => type === code)?.[1];
