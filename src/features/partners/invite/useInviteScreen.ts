/*
 * Takes one invite code from the question to its result. The status starts as asking or invalid,
 * depending on the length of the code, and a yes moves it through accepting to success or refused.
 */
import { useAcceptInvite } from '@ambrel/api-client';
import { useEffect, useEffectEvent, useState } from 'react';

import { useLinkQuestion } from '../useLinkQuestion';

export enum InviteStatus {
  ASKING,
  DECLINED,
  ACCEPTING,
  SUCCESS,
  /** No invite has such a code. */
  INVALID,
  REFUSED,
}

/**
 * A status that is missing here gives undefined, and so no error message.
 */
const ERRORS: Partial<Record<InviteStatus, string>> = {
  [InviteStatus.INVALID]: 'Invalid invite code',
  [InviteStatus.REFUSED]: 'Could not accept invite. The code may be expired or already used.',
};

const CODE_LENGTH = 8;

/** Asks once whether she wants the link that the code makes. Anyone may have sent it to her. */
export function useInviteScreen(code: string) {
  const { mutateAsync: accept } = useAcceptInvite();
  const ask = useLinkQuestion();
  const isValid = code.length === CODE_LENGTH;
  const [status, setStatus] = useState(isValid ? InviteStatus.ASKING : InviteStatus.INVALID);

  const handleAccept = async () => {
    if (!isValid) return;
    setStatus(InviteStatus.ACCEPTING);
    // Both outcomes are turned into a status, so a refused code never becomes an unhandled
    // rejection.
    setStatus(
      await accept(code).then(
        () => InviteStatus.SUCCESS,
        () => InviteStatus.REFUSED,
      ),
    );
  };
  const start = useEffectEvent(() => {
    if (!isValid) return;
    void ask().then((isWanted) => (isWanted ? handleAccept() : setStatus(InviteStatus.DECLINED)));
  });
  // Runs on mount only; a second run would put the question to her twice.
  useEffect(() => start(), []);

  return { status, errorMessage: ERRORS[status], handleAccept };
}
