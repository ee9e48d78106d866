import { useI18nContext } from '@/i18n';

/** What is read aloud: exact in English, and in her own language the closest words that its catalog has. */
export function useSpoken() {
  const { locale } = useI18nContext();
  return (english: string, words: string) => (locale === 'en' ? english : words);
}
