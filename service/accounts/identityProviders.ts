import { z } from 'zod';

/** Whose tokens are trusted: the provider's public keys, its own name and the names it knows our apps by. */
const identityProviderSchema = z.object({
  issuer: z.string().min(1),
  audience: z.array(z.string().min(1)).min(1),
  keys: z.array(z.looseObject({ kid: z.string() })).min(1),
});

export const identityProvidersSchema = z
  .object({ google: identityProviderSchema, apple: identityProviderSchema })
  .partial();

export type IdentityProviders = z.output<typeof identityProvidersSchema>;

export const identityClaimsSchema = z.object({
  sub: z.string().min(1),
  exp: z.number(), // checked with the signature, but only where there is one
  email: z.email().optional(),
  email_verified: z.union([z.boolean(), z.stringbool()]).default(false), // Apple writes it as text
  name: z.string().optional(),
});

export type IdentityClaims = z.input<typeof identityClaimsSchema>;
