import { apiClient } from '../client';

const downloadCycleReport = async ({ locale }: { locale: string }): Promise<Blob> =>
  (
    await apiClient.get<Blob>('/reports/cycle-summary', {
      params: { locale },
      responseType: 'blob',
    })
  ).data;

/** Her cycles as a PDF, made anew for each download. */
export const useDownloadCycleReport = () => downloadCycleReport;
