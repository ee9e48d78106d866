/*
 * Checks `initialsOf` against a table of names, and the order in which `UserAvatar` falls back:
 * uploaded picture, gravatar, initials.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Image } from 'react-native';

import { renderApp } from '@/testing/renderApp';
import { Button } from './Button';
import { initialsOf } from './initials';
import { UserAvatar } from './UserAvatar';

// Doubled spaces make empty words, which yield no letter. Characters built of several code points
// must come out whole.
it.each([
  ['anna maria lopez', 'AM'],
  [' anna  lopez', 'AL'],
  ['Cher', 'C'],
  ['𝒜nna 😀', '𝒜😀'],
  ['👩🏽‍🚀 Anna', '👩🏽‍🚀A'],
  ['e\u0301lodie', 'E\u0301'],
  [null, '?'],
  ['', ''],
])('the initials of %j are %j', (name, initials) => expect(initialsOf(name)).toBe(initials));

it('turns to the next picture when one fails, and tries a new address', async () => {
  function Anna() {
    const [avatarUrl, setAvatarUrl] = useState('https://example.com/old.jpg');
    return (
      <>
        <UserAvatar avatarUrl={avatarUrl} gravatarUrl="https://example.com/gravatar.jpg" name="Anna" />
        <Button title="Upload" onPress={() => setAvatarUrl('https://example.com/new.jpg')} />
      </>
    );
  }
  const { user } = renderApp(<Anna />);
  // Looked up anew each time, as the image is keyed by its address and replaced when that changes.
  const picture = () => screen.UNSAFE_getByType(Image);

  expect(picture().props.source.uri).toBe('https://example.com/old.jpg');
  fireEvent(picture(), 'error');
  expect(picture().props.source.uri).toBe('https://example.com/gravatar.jpg');
  fireEvent(picture(), 'error');
  // The initials are hidden from screen readers, and the query skips such elements unless told
  // otherwise.
  expect(screen.getByText('A', { includeHiddenElements: true })).toBeOnTheScreen();

  // Failures are remembered by address, so a new one is tried although both others have failed.
  await user.press(screen.getByRole('button', { name: 'Upload' }));
  expect(picture().props.source.uri).toBe('https://example.com/new.jpg');
});
