/*
 * Drives the translations field through a small stateful form, with the server's answers mocked.
 * The cases cover a partly failed translation into several languages, an answer that arrives after
 * unmounting, and a source text of only spaces. Each case opens the form with a source name and
 * then checks what the form was told or which controls are locked.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { toast } from '../../ui/notices';
import type { Translations } from '../categories/categoriesModel';
import { MenuTranslationsField } from './MenuTranslationsField';

/**
 * French is left out on purpose of the checks: the form's value holds it, so the tests show that a
 * language that isn't offered keeps its text.
 */
const LANGUAGES = [
  { code: 'en', labelIt: 'Inglese' },
  { code: 'de', labelIt: 'Tedesco' },
];
const onChange = vi.fn<(translations: Translations) => void>();

beforeEach(() => {
  // The mock is shared by all tests, so calls of an earlier test would otherwise be counted in the
  // next one.
  onChange.mockClear();
  vi.spyOn(toast, 'error').mockReturnValue('');
});

/** A form that stores the field's translations. */
function Form({ name }: { name: string }) {
  const [value, setValue] = useState<Translations>({ de: 'Suppe', fr: 'Soupe' });
  return (
    <MenuTranslationsField
      sourceName={name}
      sourceLocale="it"
      localeOptions={LANGUAGES}
      value={value}
      onChange={(translations) => {
        onChange(translations);
        setValue(translations);
      }}
    />
  );
}
/**
 * A new client for each call keeps cached state from passing between tests.
 */
const open = (name: string) =>
  render(
    <QueryClientProvider client={new QueryClient()}>
      <Form name={name} />
    </QueryClientProvider>,
  );
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));

test('translating all languages fills in those that succeed, and reports the first error', async () => {
  // English succeeds and German gets a 503, so one request of the pair fails.
  const asked = mockServer(({ body }) =>
    (body as { targetLocale: string }).targetLocale === 'en'
      ? { data: { translatedText: 'Soup' } }
      : { status: 503, data: { message: "L'AI è occupata." } },
  );
  open(' Zuppa ');
  press('🤖 Traduci tutte con AI');
  screen.getByRole('dialog', { name: 'Tradurre automaticamente in 2 lingue?' });
  press('Traduci');
  // Checked right after the click, while both requests are still open.
  expect(screen.getByRole('button', { name: '⏳ Traduzione parallela…' })).toHaveProperty('disabled', true);
  expect(screen.getByLabelText('Inglese (en)')).toHaveProperty('disabled', true);

  await waitFor(() => expect(toast.error).toHaveBeenCalledExactlyOnceWith("L'AI è occupata."));
  // One call with the merged value: German failed and keeps "Suppe".
  expect(onChange.mock.calls).toEqual([[{ de: 'Suppe', fr: 'Soupe', en: 'Soup' }]]);
  expect(asked[0]?.body).toEqual({
    text: 'Zuppa',
    targetLocale: 'en',
    sourceLocale: 'it',
    fieldKind: 'NAME',
  });
});

test('a translation that arrives after the form was closed is dropped', async () => {
  let answer: (() => void) | undefined;
  // The request stays open until the test calls `answer`.
  mockServer(() => new Promise((resolve) => (answer = () => resolve({ data: { translatedText: 'Soup' } }))));
  const { unmount } = open('Zuppa');
  press('AI: Inglese');
  // Unmounting before the request has reached the server would not test a late answer.
  await waitFor(() => expect(answer).toBeDefined());
  unmount();
  answer?.();
  // Leaves time for the late answer to be handled. Without this wait, the check below could pass
  // too early.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(onChange).not.toHaveBeenCalled();
});

test('without a text, the buttons for translating are disabled', () => {
  open('  ');
  expect(screen.getAllByRole('button').every((button) => (button as HTMLButtonElement).disabled)).toBe(true);
  expect(screen.getByLabelText('Tedesco (de)')).toMatchObject({ value: 'Suppe', disabled: false });
});
