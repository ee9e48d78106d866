/*
 * Keeps the typed nickname and sends it. Saving and clearing share one path, in which null stands
 * for no nickname, and the sheet closes only after a success, so a failed text can be sent again.
 */
import { useUpdatePartnerNickname } from '@ambrel/api-client';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useSave } from '@/ui';

export interface NicknameModalModel {
  partnershipId: string;
  currentNickname: string | null;
  onClose: () => void;
}

export function useNicknameModal({ partnershipId, currentNickname, onClose }: NicknameModalModel) {
  const { t } = useI18nContext();
  const { mutateAsync: update } = useUpdatePartnerNickname();
  const { save, isSaving } = useSave();
  const [value, setValue] = useState(currentNickname ?? '');

  const send = async (nickname: string | null, failure: string) => {
    const success = t(nickname ? 'me.partners.nicknameSaved' : 'me.partners.nicknameCleared');
    if (await save(() => update({ partnershipId, nickname }), { success, failure })) onClose();
  };
  // Spaces around the name are cut: " Al " is sent as "Al", and blank text as null.
  const handleSave = () => send(value.trim() || null, 'Failed to update nickname');
  const handleClear = () => send(null, 'Failed to clear nickname');

  return { value, setValue, handleSave, handleClear, isSaving, hasExistingNickname: !!currentNickname };
}
