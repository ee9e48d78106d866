import { apiClient } from '@ambrel/api-client';
import { addToDay, formatDate } from '@ambrel/domain';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { afterDoubleTap, renderApp } from '@/testing/renderApp';
import { GoalSection } from './GoalSection';

const service = startLocalService();
const today = () => formatDate(new Date());
const sent = (method: string) => service.test.requests.filter((request) => request.method === method);

const chip = (name: string) => screen.findByRole('button', { name });
/** By a tap, as who can't drag does it. */
async function slide(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await afterDoubleTap();
  fireEvent.press(await chip('Confirm'));
}
const expectChosen = (name: string) =>
  waitFor(() => expect(screen.getByRole('button', { name })).toBeSelected());

it('changes her goal at once, or says that it could not', async () => {
  await signIn('tracking@example.com');
  const { user } = renderApp(<GoalSection />);
  await expectChosen('Track my cycle');
  expect(screen.queryByRole('button', { name: 'Postpartum' })).toBeNull();

  service.test.fail({ method: 'PATCH', path: '/users/me/goal', status: 500 });
  await user.press(await chip('Avoid pregnancy'));
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();
  expect(await chip('Track my cycle')).toBeSelected();

  service.test.fail({ method: 'GET', path: '/auth/me', status: 500, times: 9 });
  await user.press(await chip('Avoid pregnancy'));
  expect(await screen.findByText('Goal updated')).toBeOnTheScreen();
  expect(await chip('Avoid pregnancy')).toBeSelected();
});

it('begins a pregnancy with her last period, and knows it at once', async () => {
  await signIn('tracking@example.com'); // day 12 of her cycle
  const lmpDate = addToDay(today(), -11);
  const { user } = renderApp(<GoalSection />);
  await user.press(await chip('Pregnant'));
  await user.press(await chip('Continue'));
  expect(await screen.findByText('Week 2 · Trimester 1')).toBeOnTheScreen();

  await user.press(await chip('I know my due date'));
  expect(await chip('Continue')).toBeDisabled();
  await user.press(await chip('I know my last period'));
  await user.press(await chip('Continue'));

  service.test.fail({ method: 'POST', path: '/pregnancy', status: 500 });
  await slide('Slide to start pregnancy mode');
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();

  await screen.findByRole('button', { name: 'Slide to start pregnancy mode' });
  await slide('Slide to start pregnancy mode');
  await expectChosen('Pregnant');
  expect(await chip('End Pregnancy')).toBeOnTheScreen();
  expect(sent('POST').findLast(({ path }) => path === '/pregnancy')?.body).toEqual({
    lmpDate,
    dueDate: addToDay(lmpDate, 280),
  });
});

it.each([
  ['Birth 👶', 'Postpartum'],
  ['Loss', 'Track my cycle'],
  ['Other', 'Track my cycle'],
])('ends a pregnancy only once she has said how: %s', async (outcome, goal) => {
  await signIn('pregnant@example.com');
  const { user } = renderApp(<GoalSection />);
  await user.press(await chip('End Pregnancy'));
  expect(await chip('Slide to end pregnancy')).toBeDisabled();

  await user.press(await chip(outcome));
  await slide('Slide to end pregnancy');
  await expectChosen(goal);
  expect(screen.queryByRole('button', { name: 'End Pregnancy' })).toBeNull();

  await user.press(await chip('Pregnant'));
  await user.press(await chip('Continue'));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Continue' })).toBeDisabled());
  expect(screen.queryByText(/^Your last period/)).toBeNull(); // the end of a pregnancy is none
});

it('closes the sheet of a pregnancy that has ended, though no answer said so', async () => {
  await signIn('pregnant@example.com');
  const { user } = renderApp(<GoalSection />);
  await user.press(await chip('End Pregnancy'));
  await user.press(await chip('Loss'));

  service.test.fail({ method: 'POST', path: '/pregnancy/end', loseAnswer: true });
  service.test.fail({ method: 'GET', path: '/pregnancy', drop: true });
  await slide('Slide to end pregnancy');
  await expectChosen('Track my cycle');
  expect(screen.queryByRole('button', { name: 'Slide to end pregnancy' })).toBeNull();
});

it('asks before it leaves a pregnancy for another goal', async () => {
  await signIn('pregnant@example.com');
  const { user } = renderApp(<GoalSection />);
  await expectChosen('Pregnant');

  await user.press(await chip('Track my cycle'));
  expect(await screen.findByText('Leave pregnancy mode?')).toBeOnTheScreen();
  await user.press(await chip('Cancel'));
  expect(sent('PATCH')).toEqual([]);

  await user.press(await chip('Track my cycle'));
  await user.press(await chip('Confirm'));
  await expectChosen('Track my cycle');
});

it('shows the due date as it is written, and removes the record only after a question', async () => {
  await signIn('pregnant@example.com');
  await apiClient.patch('/pregnancy', { dueDate: addToDay(today(), 100) });
  const { user } = renderApp(<GoalSection />);
  await user.press(await chip('Edit pregnancy'));
  const inWords = new Date(`${addToDay(today(), 100)}T12:00`).toLocaleDateString('en', {
    dateStyle: 'long',
  });
  expect(await screen.findByText(inWords)).toBeOnTheScreen();
  expect(await chip('Save changes')).toBeDisabled();

  await user.press(await chip('Delete pregnancy record'));
  await screen.findByText('Delete pregnancy record?');
  await user.press(screen.getAllByRole('button', { name: 'Delete pregnancy record' }).at(-1)!);
  expect(await screen.findByText('Pregnancy record deleted')).toBeOnTheScreen();
  await expectChosen('Track my cycle');
});
