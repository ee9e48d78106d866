import { verifyWithJwks } from 'hono/jwt';

import { refuse } from '../http';
import type { Service } from '../types';
import { identityClaimsSchema } from './identityProviders';

export type Provider = 'google' | 'apple';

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
    return identityClaimsSchema.parse(claims);
  } catch {
    return refuse(401, 'This identity token is not valid');
  }
}
