/*
 * Shows the picture viewer and the parts of a chat. The viewer is driven by a url that is set to
 * open it and cleared to close it. In the chat, the draft and the sent messages live in local
 * state, and sending moves the one into the other. No answer follows, since the assistant's bubble
 * and the typing indicator are fixed.
 */
import { useState } from 'react';

import { Button, Composer, IconButton, MessageBubble, PictureViewer, TypingIndicator, useTheme } from '@/ui';
import { Block } from './Block';
import { SAMPLE_PICTURE } from './samplePicture';

const nothing = () => {};

export function PictureBlock() {
  const { colors } = useTheme().theme;
  const [url, setUrl] = useState<string | null>(null);
  // Serves both the viewer's own closing and the trash button, which therefore only closes the
  // picture.
  const close = () => setUrl(null);
  return (
    <Block title="Picture viewer">
      <Button title="Open picture" variant="outline" onPress={() => setUrl(SAMPLE_PICTURE)} />
      <PictureViewer
        url={url}
        onClose={close}
        accessibilityLabel="The app's icon"
        title="Week 24"
        caption="12/23/2026"
        action={
          <IconButton
            icon="trash-outline"
            size={24}
            color={colors.error}
            accessibilityLabel="Delete"
            onPress={close}
          />
        }
      />
    </Block>
  );
}

const ANSWER = `Day **12**: your fertile days begin.

- Rest
- Drink *enough*`;

export function ChatBlock() {
  const [messages, setMessages] = useState(['How am I doing this cycle?']);
  const [text, setText] = useState('');
  // Stores the draft without its outer spaces, so " hi " becomes "hi", then empties the composer.
  // Messages are only ever appended, which is why their index can serve as a key.
  const send = () => {
    setMessages([...messages, text.trim()]);
    setText('');
  };
  return (
    <Block title="Chat">
      <MessageBubble role="assistant" content={ANSWER} />
      {messages.map((content, place) => (
        <MessageBubble key={place} role="user" content={content} />
      ))}
      <MessageBubble role="user" variant="solid" content="My period started today" />
      <TypingIndicator label="Thinking..." />
      <Composer
        value={text}
        onChangeText={setText}
        onSend={send}
        placeholder="Type your answer..."
        actions={<IconButton icon="camera-outline" accessibilityLabel="Attach photo" onPress={nothing} />}
      />
      <Composer value="On its way" onChangeText={nothing} onSend={nothing} placeholder="Busy" isBusy />
      <Composer value="" onChangeText={nothing} onSend={nothing} placeholder="Disabled" disabled />
    </Block>
  );
}
