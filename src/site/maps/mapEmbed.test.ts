/*
 * Checks which pasted texts yield a map address, then drives the field hook through a typing
 * session with stubbed HTTP calls. The stub holds each request open in answers, so the test
 * decides when and in what order replies arrive. Fake timers control the typing pause.
 */
import { act, renderHook } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { apiClient } from '../../core/http/apiClient';
import { extractGoogleMapsEmbedUrl } from './googleMapsEmbed';
import { useMapEmbedField } from './useMapEmbedField';

const EMBED = 'https://www.google.com/maps/embed?pb=!1m18';

afterEach(() => void vi.useRealTimers());

// A protocol-relative address comes back with https, while plain http gives null. An iframe whose
// src is another site gives null even when a good address follows it.
test.each([
  [`<IFRAME width="600" src='${EMBED}' loading="lazy"></iframe>`, EMBED],
  [`guarda qui ${EMBED} grazie`, EMBED],
  [EMBED.replace('https:', ''), EMBED],
  [EMBED.replace('https', 'http'), null],
  ['https://maps.app.goo.gl/abc', null],
  [`<iframe src="https://altro.example/?${EMBED}"></iframe> ${EMBED}`, null],
  ['https://www.google.com.altro.example/maps/embed?pb=1', null],
])('the map address in "%s" is %s', (pasted, address) => {
  expect(extractGoogleMapsEmbedUrl(pasted)).toBe(address);
});

test('keeps the typed text, looks up the link after a pause, and ignores the answer for an older text', async () => {
  vi.useFakeTimers();
  const answers: ((openUrl: string) => void)[] = [];
  vi.spyOn(apiClient, 'get').mockImplementation(
    () => new Promise((resolve) => answers.push((openUrl) => resolve({ data: { openUrl } }))),
  );
  // The hook keeps no copy of the stored value, so this host holds it in state and re-renders on
  // each change.
  const { result } = renderHook(() => {
    const [stored, store] = useState({ mapEmbedUrl: '', mapResolvedUrl: '' });
    return { stored, ...useMapEmbedField(stored, store) };
  });
  const type = (text: string) => act(() => result.current.type(text));
  // 500 ms outlasts the hook's 400 ms typing pause.
  const pause = () => act(() => vi.advanceTimersByTimeAsync(500));

  type('Via del ');
  expect(result.current).toMatchObject({
    text: 'Via del ',
    error: expect.stringContaining('Usa Google Maps'),
  });

  type('https://maps.app.goo.gl/a');
  type('https://maps.app.goo.gl/ab');
  await pause();
  type('https://maps.app.goo.gl/abc ');
  await pause();
  // Typing "ab" cancelled the timer for "a", so only "ab" and "abc" were requested.
  expect(answers).toHaveLength(2);
  await act(async () => answers[1]!('https://www.google.com/maps/place/nuovo'));
  // The older reply comes last, so accepting it would overwrite "abc".
  await act(async () => answers[0]!('https://www.google.com/maps/place/vecchio'));
  expect(result.current).toMatchObject({
    stored: {
      mapEmbedUrl: 'https://maps.app.goo.gl/abc',
      mapResolvedUrl: 'https://www.google.com/maps/place/nuovo',
    },
    checking: false,
    embedUrl: null,
  });
});
