import { useState } from 'react';

import {
  Button,
  Stack,
  TextInput,
  useSave,
  type ButtonProps,
  type SaveMessages,
  type TextInputProps,
} from '@/ui';

interface OneFieldFormProps extends Omit<TextInputProps, 'value' | 'onChangeText'> {
  placeholder: string;
  action: string;
  variant?: ButtonProps['variant'];
  isComplete?: (text: string) => boolean;
  /** Asked before anything is sent. */
  ask?: () => Promise<boolean>;
  send: (text: string) => Promise<unknown>;
  messages: SaveMessages;
}

/** A text and the button that sends it. What she typed goes once it has arrived. */
export function OneFieldForm({
  action,
  variant,
  isComplete = (text) => text.trim() !== '',
  ask,
  send,
  messages,
  ...field
}: OneFieldFormProps) {
  const { save, isSaving } = useSave();
  const [text, setText] = useState('');

  const handleSend = async () => {
    if (!isComplete(text)) return; // the keyboard's own key doesn't know
    if (ask && !(await ask())) return;
    if (await save(() => send(text), messages)) setText('');
  };
  return (
    <Stack gap="sm">
      <TextInput
        accessibilityLabel={field.label ?? field.placeholder}
        {...field}
        value={text}
        onChangeText={setText}
        returnKeyType="done"
        onSubmitEditing={handleSend}
      />
      <Button
        title={action}
        variant={variant}
        disabled={!isComplete(text)}
        loading={isSaving}
        onPress={handleSend}
      />
    </Stack>
  );
}
