import { apiClient, queryClient } from '@ambrel/api-client';
import {
  BleedingIntensity,
  CervixFirmness,
  CervixHeight,
  LogFieldName,
  LogOptionCategory,
  PartnerType,
} from '@ambrel/domain';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Profiler } from 'react';

import { signIn, startLocalService } from '@/testing/localService';
import { LogCategoryLauncher } from '../launcher/LogCategoryLauncher';
import { dragSlider, renderInForm } from '../testing/renderInForm';
import { BleedingSection } from './BleedingSection';
import { CervixSection } from './CervixSection';
import { EmergencyContraceptionSection } from './emergency-contraception/EmergencyContraceptionSection';
import { MoodsSection } from './MoodsSection';
import { NotesSection } from './NotesSection';
import { SexualActivitySection } from './sexual-activity/SexualActivitySection';
import { StressSection } from './StressSection';
import { SymptomsSection } from './SymptomsSection';

const service = startLocalService();
beforeEach(() => signIn('tracking@example.com'));

const button = (name: string | RegExp) => screen.getByRole('button', { name });
const slider = (name: string) => screen.queryByRole('adjustable', { name });

describe('a mood', () => {
  it('is never lost by a tap, only by a long press', async () => {
    const { user, form } = renderInForm(<MoodsSection />);
    await user.press(button('Sad'));
    expect(form().moods).toEqual(new Map([['SAD', 5]]));
    dragSlider(75);

    await user.press(button('Sad'));
    expect(slider('Sad')).toBeNull();
    await user.press(button('Sad'));
    expect(slider('Sad')).toBeOnTheScreen();
    expect(form().moods).toEqual(new Map([['SAD', 8]]));

    await user.longPress(button('Sad'));
    expect(form().moods.size).toBe(0);
    await user.longPress(button('Calm'));
    expect(form().moods.size).toBe(0);
  });

  it('tells a screen reader that a long press removes it', () => {
    const { form } = renderInForm(<MoodsSection />, { moods: new Map([['SAD', 8]]) });
    expect(button('Sad')).toHaveProp('accessibilityActions', [{ name: 'longpress', label: 'Remove' }]);
    fireEvent(button('Sad'), 'accessibilityAction', { nativeEvent: { actionName: 'longpress' } });
    expect(form().moods.size).toBe(0);
  });

  it('that she added bears the name that she gave it', async () => {
    await apiClient.post('/log-options', { category: LogOptionCategory.MOOD, name: 'Quite hopeful' });
    const { user, form } = renderInForm(<MoodsSection />);
    await user.press(await screen.findByRole('button', { name: 'Quite hopeful' }));
    expect(slider('Quite hopeful')).toBeOnTheScreen();
    expect([...form().moods.keys()]).toEqual(['QUITE_HOPEFUL']);
  });
});

it('asks about the start of a period, but not in pregnancy', async () => {
  const bleeding = { bleedingIntensity: BleedingIntensity.LIGHT };
  const { unmount } = renderInForm(<BleedingSection />, bleeding);
  expect(screen.getByRole('switch')).toBeOnTheScreen();
  unmount();

  await signIn('pregnant@example.com');
  renderInForm(<BleedingSection />, bleeding);
  expect(button('Light')).toBeOnTheScreen();
  expect(screen.queryByRole('switch')).toBeNull();
});

it('moves the one slider to the symptom that she chose last', async () => {
  const { user, form } = renderInForm(<SymptomsSection />, { symptoms: new Map([['CRAMPS', 3]]) });
  expect(button('Pain (1)')).toBeExpanded();
  expect(screen.queryByText('Pregnancy')).toBeNull();

  await user.press(button('Cramps'));
  await user.press(button('Skin & Body'));
  await user.press(button('Acne'));
  dragSlider(100);
  expect([...form().symptoms]).toEqual([
    ['CRAMPS', 3],
    ['ACNE', 10],
  ]);
});

it('changes one sign of the cervix and leaves the others', async () => {
  const day = { cervixHeight: CervixHeight.MEDIUM, cervixFirmness: CervixFirmness.SOFT };
  const { user, form } = renderInForm(<CervixSection />, day);
  await user.press(screen.getAllByRole('button', { name: 'Medium' })[0]!);
  expect(form()).toMatchObject({ cervixHeight: null, cervixFirmness: 'SOFT', cervixOpenness: null });
});

it('keeps the causes of her stress while no level is chosen', async () => {
  const { user, form } = renderInForm(<StressSection />, { stressLevel: 4, stressTags: ['WORK', 'GONE'] });
  await user.press(button('4'));
  expect(screen.queryByText('Work')).toBeNull();
  await user.press(button('2'));
  await user.press(button('Exams'));
  await user.press(button('Work'));
  expect(form()).toMatchObject({ stressLevel: 2, stressTags: ['GONE', 'EXAMS'] });
});

it('forgets what kind of partner it was when she names another', async () => {
  const entry = { hadSex: true, activityType: 'PARTNERED', protectionType: null, orgasm: false };
  const former = { ...entry, partnerId: 'someone else', partnerType: PartnerType.KNOWN };
  const { user, form } = renderInForm(<SexualActivitySection />, { sexualActivities: [former] });
  await user.press(button('Details'));
  await user.press(await screen.findByRole('button', { name: 'Tom' }));
  expect(form().sexualActivities).toEqual([
    { ...entry, partnerId: expect.not.stringMatching('someone else'), partnerType: null },
  ]);
});

it('stops a note where the service would refuse it', async () => {
  const { user, form } = renderInForm(<NotesSection />, { notes: 'a'.repeat(1999) });
  await user.type(screen.getByLabelText('Notes'), 'bcd');
  expect(form().notes).toHaveLength(2000);
});

it('renders nothing but the notes while she types them', async () => {
  const renderOthers = jest.fn();
  const { user } = renderInForm(
    <>
      <NotesSection />
      <Profiler id="others" onRender={renderOthers}>
        <MoodsSection />
        <LogCategoryLauncher
          fields={[LogFieldName.WEIGHT, LogFieldName.STRESS]}
          expanded={new Set()}
          toggle={() => {}}
        />
      </Profiler>
    </>,
  );
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  renderOthers.mockClear();
  await user.type(screen.getByLabelText('Notes'), 'Slept well');
  expect(renderOthers.mock.calls.length).toBeLessThan(3); // what was fetched last may still be drawn, but no letter
});

describe('emergency contraception', () => {
  it('is recorded once she has confirmed it, and then shows when another can be', async () => {
    const { user } = renderInForm(<EmergencyContraceptionSection />);
    await user.press(await screen.findByRole('button', { name: 'Log Emergency Contraception' }));
    await user.press(button('Confirm'));
    expect(await screen.findByText('Taken 0m ago')).toBeOnTheScreen();
    expect(screen.getByText('New entry possible in 72h 0m')).toBeOnTheScreen();
  });

  it('can be recorded again after the service has failed', async () => {
    const { user } = renderInForm(<EmergencyContraceptionSection />);
    await user.press(await screen.findByRole('button', { name: 'Log Emergency Contraception' }));
    service.test.fail({ method: 'POST', path: '/medications/emergency-contraception', status: 500 });
    await user.press(button('Confirm'));
    expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();
    await waitFor(() => expect(button('Log Emergency Contraception')).toBeEnabled());
  });

  it('is not offered while it is unknown whether she has just recorded one', async () => {
    await apiClient.post('/medications/emergency-contraception');
    service.test.fail({ method: 'GET', path: '/medications/emergency-contraception', status: 500, times: 3 });
    const { user } = renderInForm(<EmergencyContraceptionSection />);
    await user.press(await screen.findByRole('button', { name: 'Try Again' }));
    expect(await screen.findByText('New entry possible in 72h 0m')).toBeOnTheScreen();
  });
});
