/*
 * Shows what lies over the screen or asks for a confirmation: dialog, snackbar, confirm dialog,
 * bottom sheet and slider. The dialog and the sheet are controlled by a local flag, while
 * snackbars and the confirm dialog are opened by calling a function from a hook and need no state
 * here. Outcomes are only announced in a snackbar; nothing is saved or deleted.
 */
import { useState } from 'react';

import {
  BottomSheet,
  Button,
  Dialog,
  SlideToConfirm,
  Text,
  TextInput,
  useConfirm,
  useSnackbar,
  type SnackbarOptions,
} from '@/ui';
import { Block } from './Block';

export function DialogBlock() {
  const [isOpen, setIsOpen] = useState(false);
  // Used by the button inside and by the dialog's own onClose, so both ways out reset the same
  // flag.
  const close = () => setIsOpen(false);
  return (
    <Block title="Dialog">
      <Button title="Open dialog" variant="outline" onPress={() => setIsOpen(true)} />
      <Dialog visible={isOpen} onClose={close} title="Themed dialog">
        <Text>Modal surface styled entirely from theme tokens (radius, surface, spacing).</Text>
        <Button title="Close" onPress={close} style={{ marginTop: 16 }} />
      </Dialog>
    </Block>
  );
}

/**
 * Typed from the snackbar's own options, so an unknown type fails to compile; NonNullable takes
 * undefined out of the union. Each name also serves as key, button title and message, as in "info
 * snackbar".
 */
const TOASTS: NonNullable<SnackbarOptions['type']>[] = ['success', 'error', 'info', 'warning'];

export function SnackbarBlock() {
  const { show } = useSnackbar();
  return (
    <Block title="Snackbar">
      {TOASTS.map((type) => (
        <Button
          key={type}
          title={type}
          variant="secondary"
          onPress={() => show({ type, message: `${type} snackbar` })}
        />
      ))}
    </Block>
  );
}

export function ConfirmBlock() {
  const confirm = useConfirm();
  const { show } = useSnackbar();

  // Only the Delete action carries a handler; Cancel has no work of its own to do.
  const askToDelete = () =>
    confirm({
      title: 'Delete entry?',
      message: 'This permanently removes the log. This cannot be undone.',
      icon: 'trash-outline',
      actions: [
        {
          label: 'Delete',
          variant: 'danger',
          onPress: () => show({ type: 'success', message: 'Deleted' }),
        },
        { label: 'Cancel', variant: 'ghost' },
      ],
    });

  return (
    <Block title="Confirm dialog">
      <Button title="Delete something" variant="danger" onPress={askToDelete} />
    </Block>
  );
}

/**
 * Saving plays the failed case: the error appears and isOpen stays true, so the sheet remains open
 * with what was typed. Only onClose sets the flag back.
 */
export function SheetBlock() {
  const [isOpen, setIsOpen] = useState(false);
  const { show } = useSnackbar();
  return (
    <Block title="Bottom sheet">
      <Button title="Open sheet" variant="outline" onPress={() => setIsOpen(true)} />
      <BottomSheet visible={isOpen} onClose={() => setIsOpen(false)} title="Nickname" keyboardAware>
        <TextInput label="What do you call each other?" placeholder="Nickname" />
        <Button
          title="Save"
          onPress={() => show({ type: 'error', message: 'Could not save. Check your connection.' })}
          style={{ marginTop: 16 }}
        />
      </BottomSheet>
    </Block>
  );
}

/**
 * The sliders differ in tone and outcome: two announce success, one fails and one is disabled.
 */
export function SlideBlock() {
  const { show } = useSnackbar();
  return (
    <Block title="Slide to confirm">
      <SlideToConfirm
        label="Slide to start"
        question="Start?"
        onConfirm={() => show({ type: 'success', message: 'Started' })}
      />
      <SlideToConfirm
        label="Slide to end"
        question="End?"
        variant="danger"
        onConfirm={() => show({ type: 'success', message: 'Ended' })}
      />
      <SlideToConfirm
        label="Slide to fail"
        question="Fail?"
        variant="danger"
        onConfirm={async () => {
          // The handler is async, so the slider receives a promise that resolves to false, the
          // sample of a failed confirmation. The message is shown before that.
          show({ type: 'error', message: 'Could not be saved' });
          return false;
        }}
      />
      <SlideToConfirm label="Disabled" question="Start?" disabled onConfirm={() => {}} />
    </Block>
  );
}
