import { queryOptions } from '@tanstack/react-query';
import { apiClient, readList } from '../../core/http/apiClient';
import { errorBody, errorStatus } from '../../core/http/errors';

/** One of the venue's pictures on the platform. */
export interface LibraryImage {
  url: string;
  /** The file's name on the platform. */
  filename: string;
  /** The use of the picture, in the platform's words. The library groups pictures by it. */
  type: string;
}

export interface ImageUsage {
  type: string;
}

/** Refreshed whenever the library opens, because pictures are added on many pages. */
export const imageLibraryQuery = queryOptions({
  queryKey: ['image-library'],
  queryFn: () => readList<LibraryImage>('/api/demo-images'),
  staleTime: 0,
});

/** Deletes a picture. If `confirmed`, it is also removed from the places that use it. */
export const deleteLibraryImage = ({ filename }: LibraryImage, confirmed: boolean) =>
  apiClient.delete(`/api/upload/image/${encodeURIComponent(filename)}${confirmed ? '?confirm=true' : ''}`);

/** Returns the places that use a picture, if that is why the server refused to delete it. */
export function usagesOf(error: unknown): ImageUsage[] | undefined {
  const { usages } = errorBody(error) as { usages?: unknown };
  return errorStatus(error) === 409 && Array.isArray(usages) ? usages : undefined;
}
