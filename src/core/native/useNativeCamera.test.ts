/*
 * Tests the camera hook with a fake plugin, from the plugin's answer to the file or the message
 * that the user reads. `takePhoto` renders the hook anew for each call and turns a rejection into
 * its message, so that results and errors are compared in the same way.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { stubPlugins } from './plugins';
import { CAMERA_CANCEL_MESSAGE, photoToFile, useNativeCamera } from './useNativeCamera';

const getPhoto = vi.fn();

/**
 * The empty enums make `source` and `resultType` undefined, which the mock ignores.
 */
const plugin = { Camera: { getPhoto }, CameraSource: {}, CameraResultType: {} };
beforeEach(() => stubPlugins({ camera: plugin as never }));
afterEach(() => stubPlugins());

test.each([
  ['PNG', 'piatto-2026-05-01-090503.png', 'image/png'],
  [undefined, 'piatto-2026-05-01-090503.jpg', 'image/jpeg'],
])('a photo in the format %s becomes the file %s', async (format, name, type) => {
  // Months count from 0, so 4 is May. The time is local, as in the file name.
  vi.useFakeTimers({ now: new Date(2026, 4, 1, 9, 5, 3) });
  // Two bytes above 127: decoded as text and written as UTF-8 they would take four, and `size`
  // would not be 2.
  const file = photoToFile(btoa('\xff\xd8'), format, 'piatto');
  vi.useRealTimers();
  expect(file).toMatchObject({ name, type, size: 2 });
});

const takePhoto = async (maxBytes?: number) => {
  const { result } = renderHook(() => useNativeCamera('piatto', { maxBytes }));
  const answer = await act(() => result.current.takePhoto().catch((error: Error) => error.message));
  expect(result.current.capturing).toBe(false);
  return answer;
};

test('closing the camera returns no photo and no error', async () => {
  getPhoto.mockRejectedValue(new Error(CAMERA_CANCEL_MESSAGE));
  expect(await takePhoto()).toBeUndefined();
});

test('a photo is accepted up to the size limit, and any problem is explained', async () => {
  const megabyte = 1024 * 1024;
  getPhoto.mockResolvedValue({ base64String: btoa('x'.repeat(megabyte)), format: 'jpeg' });
  expect(await takePhoto(megabyte)).toBeInstanceOf(File);
  getPhoto.mockResolvedValue({ base64String: btoa('x'.repeat(megabyte + 1)), format: 'jpeg' });
  expect(await takePhoto(megabyte)).toBe(
    'La foto è troppo grande (1.0 MB, max 1 MB). Riprova con meno dettaglio.',
  );
  getPhoto.mockResolvedValue({ format: 'jpeg' });
  expect(await takePhoto()).toBe('La fotocamera non ha restituito nessuna immagine. Riprova.');
  getPhoto.mockRejectedValue(new Error('User denied access to camera'));
  expect(await takePhoto()).toContain('Serve il permesso della fotocamera');
  // Not an `Error`, so its text is not read: the general message appears despite the word
  // "denied".
  getPhoto.mockRejectedValue('denied');
  expect(await takePhoto()).toBe('Non è stato possibile scattare la foto. Riprova.');
});
