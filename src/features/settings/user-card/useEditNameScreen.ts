/*
 * Edits the display name, starting from the route's name param, and goes back only when the save
 * reports success.
 */
import { useUpdateProfile } from '@ambrel/api-client';
import { updateProfileSchema } from '@ambrel/domain';
import { useState } from 'react';

import { useGoBack, useRouteParams, useSave } from '@/ui';

export function useEditNameScreen() {
  const goBack = useGoBack();
  const { name: startName = '' } = useRouteParams<'name'>();
  const [name, setName] = useState(startName);
  const { mutateAsync: updateProfile } = useUpdateProfile();
  const { save, isSaving } = useSave();
  // Parsed again on each render, so isValid follows the typing and handleSave sends the parsed
  // data.
  const checked = updateProfileSchema.safeParse({ displayName: name });

  const handleSave = async () => {
    if (!checked.success) return;
    if (await save(() => updateProfile(checked.data))) goBack();
  };
  // Counts without outer spaces: ' Ada ' gives 3.
  return { name, setName, length: name.trim().length, isValid: checked.success, handleSave, isSaving };
}
