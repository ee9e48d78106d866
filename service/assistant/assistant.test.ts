import { apiClient } from '@ambrel/api-client';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();

it.each([
  ['pregnant', 'I have a fever', /^That is a fever\. Please call your midwife or doctor today/],
  ['postpartum', 'Can I get pregnant?', /after a birth from three weeks on/],
  ['tracking', 'I fainted, and my period started', /emergency number now\*\*\.\n\nSaved for \*\*today/],
  ['tracking', 'What lovely weather', /short English sentences.+\n\n.+emergency number now/],
])('answers to %s, who says "%s"', async (name, content, answer) => {
  await signIn(`${name}@example.com`);
  await apiClient.post('/gdpr/ai-consent/accept');
  const { data } = await apiClient.post('/ai/smart-log/message/sync', { content });
  expect(data.text).toMatch(answer);
});
