/*
 * Gives a partner a nickname in the form of a Markdown link and checks that the insight carries it
 * escaped, so that it shows as plain text.
 */
import { apiClient, type Insight, type PartnerList } from '@ambrel/api-client';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();

it('makes no link of a name', async () => {
  await signIn('partner@example.com');
  const { partners } = (await apiClient.get<PartnerList>('/partners')).data;
  const nickname = '[Mia](https://elsewhere.example)';
  await apiClient.patch(`/partners/${partners![0]!.id}/nickname`, { nickname });
  const { data } = await apiClient.get<Insight>('/ai/insights/latest');
  expect(data.content).toContain('\\[Mia\\]\\(https://elsewhere\\.example\\)');
});
