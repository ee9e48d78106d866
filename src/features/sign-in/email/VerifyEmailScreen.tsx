/*
 * Asks for the code from the mail and offers to send another. Verifying and resending have their
 * own busy flags, but their errors share one FormMessage.
 */
import { useI18nContext } from '@/i18n';
import { Button, CodeField, FormMessage, TextLink } from '@/ui';
import { FormScreen } from '../form/FormScreen';
import { MailSent } from '../form/MailSent';
import { useVerifyEmailScreen } from './useVerifyEmailScreen';

export function VerifyEmailScreen() {
  const { t } = useI18nContext();
  const form = useVerifyEmailScreen();

  // The resend link is disabled while a resend runs, so a second tap does not ask for another
  // mail. MailSent draws nothing while its text is empty.
  return (
    <FormScreen
      title={t('auth.verifyEmailTitle')}
      subtitle={t('auth.verifyEmailSubtitle')}
      links={
        <TextLink title={t('auth.resendCode')} disabled={form.isResending} onPress={form.handleResend} />
      }>
      <CodeField
        label={t('auth.verificationCode')}
        {...form.field('code')}
        returnKeyType="done"
        onSubmitEditing={form.handleVerify}
      />
      <FormMessage text={form.error} />
      <MailSent text={form.resendMessage} />
      <Button title={t('auth.verify')} loading={form.isVerifying} onPress={form.handleVerify} />
    </FormScreen>
  );
}
