import { verifyWithJwks } from 'hono/jwt';
import { z } from 'zod';

import { refuse } from '../http';
import type { Service } from '../service';

export type Provider = 'google' | 'apple';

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

const claimsSchema = z.object({
  sub: z.string().min(1),
  exp: z.number(), // checked with the signature, but only where there is one
  email: z.email().optional(),
  email_verified: z.union([z.boolean(), z.stringbool()]).default(false), // Apple writes it as text
  name: z.string().optional(),
});

export type IdentityClaims = z.input<typeof claimsSchema>;

/** Who the token says she is, once its signature, issuer, audience and age are right. */
export async function readIdentityToken(service: Service, provider: Provider, token: string) {
  const { identityProviders, hasTestControls } = service.options;
  const trusted = hasTestControls ? service.test.identities.trusted : identityProviders?.[provider];
  if (!trusted) return refuse(503, 'This way of signing in is not set up here');

  try {
    const claims = await verifyWithJwks(token, {
      keys: trusted.keys,
      allowedAlgorithms: ['RS256', 'ES256'],
      verification: { iss: trusted.issuer, aud: trusted.audience },
    });
    return claimsSchema.parse(claims);
  } catch {
    return refuse(401, 'This identity token is not valid');
  }
}
