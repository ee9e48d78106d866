import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect } from 'react';

import { useAuthStore } from '@/session';
import { afterDoubleTap, renderApp } from '@/testing/renderApp';
import { useConfirm, type ConfirmOptions } from './ConfirmProvider';

let confirm: (options: ConfirmOptions) => void;
function Screen() {
  const ask = useConfirm();
  useEffect(() => {
    confirm = ask;
  }, [ask]);
  return null;
}

const ask = (options: ConfirmOptions) => act(() => confirm(options));
const button = (name: string) => screen.getByRole('button', { name });

it('closes the dialog before it runs the chosen action, whose own question no double tap answers', async () => {
  const { user } = renderApp(<Screen />);
  const onDismiss = jest.fn();
  const askAgain = () => confirm({ title: 'Really?', actions: [{ label: 'Yes, delete' }] });
  ask({ title: 'Delete?', actions: [{ label: 'Delete', onPress: askAgain }], onDismiss });

  await user.press(button('Delete'));
  expect(screen.queryByText('Delete?')).toBeNull();
  expect(screen.getByText('Really?')).toBeOnTheScreen(); // the second question stays open

  await user.press(button('Yes, delete'));
  expect(screen.getByText('Really?')).toBeOnTheScreen();

  await afterDoubleTap();
  await user.press(button('Yes, delete'));
  expect(screen.queryByText('Really?')).toBeNull();
  expect(onDismiss).not.toHaveBeenCalled();
});

it('takes one answer, though a second press comes before the dialog is gone', () => {
  renderApp(<Screen />);
  const onPress = jest.fn();
  ask({ title: 'Take another dose?', actions: [{ label: 'Confirm', onPress }] });

  const confirmButton = button('Confirm');
  act(() => {
    fireEvent.press(confirmButton);
    fireEvent.press(confirmButton);
  });
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('leaves no question of hers to the next person', () => {
  useAuthStore.setState({ userId: 'her' });
  renderApp(<Screen />);
  ask({ title: 'Delete "Migraine"?' });
  act(() => useAuthStore.getState().clearAuth());
  expect(screen.queryByText('Delete "Migraine"?')).toBeNull();
});

it('calls onDismiss once when she closes the dialog without choosing', async () => {
  const { user } = renderApp(<Screen />);
  const onDismiss = jest.fn();
  ask({ title: 'Delete?', onDismiss });

  await user.press(button('Close'));
  expect(screen.queryByText('Delete?')).toBeNull();
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

it('replaces an open dialog without calling its onDismiss', async () => {
  const { user } = renderApp(<Screen />);
  const onDismiss = jest.fn();
  ask({ title: 'First?', onDismiss });
  ask({ title: 'Second?' });

  expect(screen.queryByText('First?')).toBeNull();
  await user.press(button('Close'));
  expect(onDismiss).not.toHaveBeenCalled();
});
