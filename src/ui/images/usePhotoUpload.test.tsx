import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { apiClient } from '../../core/http/apiClient';
import { usePhotoUpload } from './usePhotoUpload';

const MEGABYTE = 1024 * 1024;
const file = (name: string, megabytes = 1) =>
  Object.defineProperty(new File([], name), 'size', { value: megabytes * MEGABYTE });

/** Renders a gallery with `held` of at most 15 photos. The server stores a file under its own name. */
function gallery(held: number) {
  vi.spyOn(apiClient, 'post').mockImplementation(async (_, form) => {
    const { name } = (form as FormData).get('file') as File;
    if (name === 'rotta.jpg') throw new Error('refused');
    return { data: { url: name } };
  });
  const onChange = vi.fn<(urls: string[]) => void>();
  const onUploadingChange = vi.fn<(uploading: boolean) => void>();
  const value = Array.from({ length: held }, (_, index) => `${index}.jpg`);
  const options = { value, onChange, onUploadingChange, max: 15, capScope: 'per locale' };
  const client = new QueryClient();
  const { result } = renderHook(() => usePhotoUpload(options), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  return { value, onChange, onUploadingChange, result };
}

it.each([
  [13, 4, ['a0', 'a1'], 'Massimo 15 foto per locale: 2 file non caricati.'],
  [14, 2, ['a0'], 'Massimo 15 foto per locale: 1 file non caricato.'],
])('with %i of 15 photos, adds as many of %i new ones as fit', async (held, picked, added, notice) => {
  const { value, onChange, result } = gallery(held);
  await act(async () => result.current.add(Array.from({ length: picked }, (_, index) => file(`a${index}`))));
  expect(onChange).toHaveBeenCalledExactlyOnceWith([...value, ...added]);
  expect(result.current.notice).toBe(notice);
});

it('continues after a failed photo, and names it', async () => {
  const { onChange, onUploadingChange, result } = gallery(1);
  const picked = [
    file('mare.jpg'),
    file('enorme.jpg', 25),
    file('rotta.jpg'),
    file('0.jpg'),
    file('sala.jpg'),
  ];
  await act(async () => result.current.add(picked));
  expect(onChange).toHaveBeenCalledExactlyOnceWith(['0.jpg', 'mare.jpg', 'sala.jpg']);
  expect(result.current.notice).toBe(
    'Oltre 20.0 MB per foto: enorme.jpg (25.0 MB). Riducile e riprova. Caricamento non riuscito per: rotta.jpg.',
  );
  expect(onUploadingChange.mock.calls).toEqual([[true], [false]]);
});
