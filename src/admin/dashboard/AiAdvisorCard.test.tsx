/*
 * Drives the advice card through a mocked `apiClient` and fake timers, so that minutes of waiting
 * pass at once. The mocked `post` answers the request for advice, and `get` answers the questions
 * about a running job. By default, `post` returns two pieces of advice immediately.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { MemoryRouter } from 'react-router';
import { afterEach, beforeEach, expect, it, vi, type MockInstance } from 'vitest';
import { apiClient } from '../../core/http/apiClient';
import { StaffAuthContext, type StaffAuth } from '../../core/session/staffSession';
import { toast } from '../../ui/notices';
import { AiAdvisorCard } from './AiAdvisorCard';

const LIST = [
  { title: 'Dichiara gli allergeni', body: 'Mancano.', action: 'Apri il listino' },
  { title: 'Aggiungi le foto', body: 'Servono.', action: 'Apri il listino', actionPath: '/admin/dishes' },
];
/**
 * Every permission is granted, so what the card shows depends only on the advice.
 */
const OWNER = { hasPermission: () => true } as Partial<StaffAuth> as StaffAuth;
let post: MockInstance<typeof apiClient.post>;
let get: MockInstance<typeof apiClient.get>;

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  post = vi.spyOn(apiClient, 'post').mockResolvedValue({ status: 200, data: LIST });
  get = vi.spyOn(apiClient, 'get');
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

/**
 * Even 0 milliseconds lets pending promises settle, and `act` applies the state updates that
 * follow.
 */
const pass = (milliseconds = 0) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const open = async () => {
  render(
    <StaffAuthContext value={OWNER}>
      <AiAdvisorCard />
    </StaffAuthContext>,
    { wrapper: MemoryRouter },
  );
  await pass();
};
const press = async (name: string, index = 0) => {
  fireEvent.click(screen.getAllByRole('button', { name })[index]!);
  await pass();
};
const titles = () =>
  screen.queryAllByRole('listitem').map((item) => item.querySelector('strong')?.textContent);

it('waits while advice is being written, and shows an error if that takes too long', async () => {
  const failed = vi.spyOn(toast, 'error');
  const running = { jobId: '7', status: 'RUNNING' };
  // Status 202 with a job means that the advice isn't ready, so the card has to ask for it by the
  // job's id.
  post.mockResolvedValue({ status: 202, data: running });
  get.mockResolvedValueOnce({ data: running }).mockResolvedValueOnce({ data: running });
  get.mockResolvedValueOnce({ data: { jobId: '7', status: 'DONE', recommendations: LIST } });
  await open();
  expect(screen.getByText('Sto analizzando il tuo locale…')).toBeTruthy();
  // Three status requests fall within these four seconds: two find the job running, and the third
  // brings the advice.
  await pass(4_000);
  expect(get.mock.calls).toEqual(Array(3).fill(['/api/ai/advisor/job/7', undefined]));
  expect(titles()).toHaveLength(2);
  // Both pieces of advice have an action, but only the second has a path to link to.
  expect(screen.getAllByRole('link')).toHaveLength(1);

  get.mockResolvedValue({ data: running });
  await press('Aggiorna consigli');
  // The job never finishes this time. The card must give up within 122 seconds and keep the
  // earlier advice on screen.
  await pass(122_000);
  expect(failed).toHaveBeenCalledWith('Impossibile aggiornare i consigli AI. Riprova più tardi.');
  expect(titles()).toHaveLength(2);
});

it('remembers dismissed advice until there is new advice', async () => {
  await open();
  await press('Ignora');
  // Unmounting and rendering again imitates a later visit, so the dismissal has to outlast the
  // component.
  cleanup();
  await open();
  expect(titles()).toEqual(['Aggiungi le foto']);
  await press('Ignora');
  await press('Mostra tutto');
  expect(titles()).toHaveLength(2);
  await press('Ignora');
  // The server returns the same two titles again, yet both are shown: a refresh ends earlier
  // dismissals.
  await press('Aggiorna consigli');
  expect(titles()).toHaveLength(2);
});

it('dismisses all advice with the same title', async () => {
  // Two of the three entries share a title, so one click leaves a single entry.
  post.mockResolvedValue({ status: 200, data: [LIST[1], LIST[1], LIST[0]] });
  await open();
  await press('Ignora');
  expect(titles()).toEqual(['Dichiara gli allergeni']);
});

it('tells a new venue when its advice will start', async () => {
  // Status 425 carries the date when advice begins. Until then no button is shown, not even the
  // one for refreshing.
  post.mockRejectedValue({ response: { status: 425, data: { readyAt: '2026-03-05T12:00:00Z' } } });
  await open();
  expect(screen.getByText('5 marzo 2026')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});
