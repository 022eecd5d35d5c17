import { queryOptions } from '@tanstack/react-query';
import { apiClient, readList } from '../../core/http/apiClient';
import { errorBody, errorStatus } from '../../core/http/errors';

/** A picture that the venue has on the platform. */
export interface LibraryImage {
  url: string;
  /** The name under which the platform keeps it. */
  filename: string;
  /** Where it belongs, in the platform's words: pictures are grouped by it. */
  type: string;
}

export interface ImageUsage {
  type: string;
}

/** Read anew whenever the library opens: pictures are added from many pages. */
export const imageLibraryQuery = queryOptions({
  queryKey: ['image-library'],
  queryFn: () => readList<LibraryImage>('/api/demo-images'),
  staleTime: 0,
});

/** Once confirmed, a picture is also taken out of the places that use it. */
export const deleteLibraryImage = ({ filename }: LibraryImage, confirmed: boolean) =>
  apiClient.delete(`/api/upload/image/${encodeURIComponent(filename)}${confirmed ? '?confirm=true' : ''}`);

/** The places that still use a picture, when that is why it wasn't deleted. */
export function usagesOf(error: unknown): ImageUsage[] | undefined {
  const { usages } = errorBody(error) as { usages?: unknown };
  return errorStatus(error) === 409 && Array.isArray(usages) ? usages : undefined;
}
