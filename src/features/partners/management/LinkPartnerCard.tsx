/*
 * Puts together the card for linking with someone who has an account. Each form hands its request
 * and its messages to OneFieldForm, which does the checking, sending and clearing.
 */
import { getHttpStatus, useAcceptInvite, useAddPartner } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { useLinkQuestion } from '../useLinkQuestion';
import { OneFieldForm } from './OneFieldForm';
import { OwnInviteCode } from './OwnInviteCode';
import { TitledCard } from './TitledCard';

/**
 * The ways to a partner who has an account: her code for him, his code, or his address. While she has partners off her code links
 * nobody, and accepting his switches them on.
 */
export function LinkPartnerCard({ isOn }: { isOn: boolean }) {
  const { t } = useI18nContext();
  const { isMale } = useRole();
  // The description goes with the code: without the one the other is left out too.
  const hasCode = isOn && !isMale;
  return (
    <TitledCard
      title={t('me.partners.linkRealPartner')}
      text={hasCode ? t('me.partners.linkRealDesc') : undefined}>
      {hasCode && <OwnInviteCode />}
      <AcceptCodeForm />
      {isOn && <AddByEmailForm />}
    </TitledCard>
  );
}

/**
 * Both the most that can be typed and the least that can be sent: at 7 characters the button is
 * still disabled.
 */
const CODE_LENGTH = 8;

/**
 * Accepting a code links at once, so the question comes before the request. A no sends nothing and
 * leaves the code in the field.
 */
function AcceptCodeForm() {
  const { t } = useI18nContext();
  const { mutateAsync: accept } = useAcceptInvite();
  const ask = useLinkQuestion();
  return (
    <OneFieldForm
      placeholder={t('me.partners.enterInviteCode')}
      maxLength={CODE_LENGTH}
      autoCapitalize="characters"
      autoCorrect={false}
      isComplete={(code) => code.length === CODE_LENGTH}
      action={t('me.partners.acceptInvite')}
      ask={ask}
      send={accept}
      messages={{ success: t('invite.linkedSuccess'), failure: 'Invalid invite code' }}
    />
  );
}

function AddByEmailForm() {
  const { t } = useI18nContext();
  const { mutateAsync: add } = useAddPartner();
  return (
    <OneFieldForm
      label={t('me.partners.addByEmail')}
      placeholder={t('me.partners.emailPlaceholder')}
      keyboardType="email-address"
      autoCapitalize="none"
      autoCorrect={false}
      action={t('me.partners.sendRequest')}
      variant="secondary"
      send={add}
      messages={{
        success: t('me.partners.requestSent'),
        // Only a 404 gets its own words; for other errors undefined leaves the message to the save
        // helper.
        explain: (error) => (getHttpStatus(error) === 404 ? t('me.partners.userNotFound') : undefined),
      }}
    />
  );
}
