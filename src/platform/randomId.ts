import { uuid } from 'expo-modules-core';

/** A text that nobody else can guess. */
export const randomId = (): string => uuid.v4();
