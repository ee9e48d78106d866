import { generateKeyPairSync } from 'node:crypto';

import { sign } from 'hono/jwt';

import type { IdentityClaims } from './identityProviders';

const ISSUER = 'https://identities.example';
const AUDIENCE = 'ambrel';
const KEY = { kid: 'test', alg: 'ES256' } as const;

/** Stands in for Google and Apple while the service is under test, with a key that ends with the process. */
export class TestIdentities {
  private readonly keys = generateKeyPairSync('ec', { namedCurve: 'P-256' });

  readonly trusted = {
    issuer: ISSUER,
    audience: [AUDIENCE],
    keys: [{ ...this.keys.publicKey.export({ format: 'jwk' }), ...KEY }],
  };

  issueToken(claims: Omit<IdentityClaims, 'exp'>): Promise<string> {
    const exp = Math.floor(Date.now() / 1000) + 600;
    const key = { ...this.keys.privateKey.export({ format: 'jwk' }), ...KEY };
    return sign({ iss: ISSUER, aud: AUDIENCE, exp, ...claims }, key);
  }
}
