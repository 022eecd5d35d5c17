import { beforeEach, expect, it, vi } from 'vitest';
import { apiClient } from '../../core/http/apiClient';
import { MAX_IMAGE_UPLOAD_BYTES, uploadAdminImage } from './uploadImage';

beforeEach(() => {
  vi.spyOn(apiClient, 'post').mockResolvedValue({ data: { url: '/media/uploads/a.jpg' } });
});

const photo = (size: number) => Object.defineProperty(new File([], 'mare.jpg'), 'size', { value: size });

it('accepts a photo of exactly the maximum size, and refuses a larger one without sending it', async () => {
  await expect(uploadAdminImage(photo(MAX_IMAGE_UPLOAD_BYTES))).resolves.toBe('/media/uploads/a.jpg');
  expect(apiClient.post).toHaveBeenCalledExactlyOnceWith(
    '/api/upload/image',
    expect.any(FormData),
    undefined,
  );

  await expect(uploadAdminImage(photo(MAX_IMAGE_UPLOAD_BYTES + 1))).rejects.toThrow(
    '«mare.jpg» pesa 20.1 MB: il massimo è 20.0 MB per foto.',
  );
  expect(apiClient.post).toHaveBeenCalledOnce();
});

it('marks a logo as such', async () => {
  await uploadAdminImage(photo(1), { logo: true });
  expect(apiClient.post).toHaveBeenCalledWith('/api/upload/image?logo=true', expect.any(FormData), undefined);
});
