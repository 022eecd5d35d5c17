/*
 * Reads, saves and resets the venue's customization, and shares it between components through one
 * entry in the query cache. What the server answers to these three requests is normalized first,
 * so callers get a complete record even if fields are missing.
 */
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { deleteRecord, putRecord, readAnswer } from '../../core/http/apiClient';
import { sendImage } from '../../ui/images/uploadImage';
import {
  DEFAULT_ADMIN_CUSTOMIZATION,
  normalizeAdminCustomization,
  type AdminCustomization,
} from './adminCustomizationModel';

const PATH = '/api/restaurant/customization';

export const fetchAdminCustomization = async () => normalizeAdminCustomization(await readAnswer(PATH));
export const saveAdminCustomization = async (record: AdminCustomization) =>
  normalizeAdminCustomization(await putRecord(PATH, record));
export const resetAdminCustomization = async () => normalizeAdminCustomization(await deleteRecord(PATH));

/** Returns the logo's address. The logo is shown once this is saved as the record's `logoUrl`. */
export const uploadAdminCustomizationLogo = (file: File) => sendImage(`${PATH}/logo`, file);

/**
 * Without retries, a failed request ends the loading at once, and the panel goes on with the
 * default record instead of waiting.
 */
export const customizationQuery = queryOptions({
  queryKey: ['restaurant', 'customization'],
  queryFn: fetchAdminCustomization,
  refetchOnWindowFocus: false,
  retry: false,
});

export function useAdminCustomization(enabled = true) {
  const client = useQueryClient();
  // A disabled query without data stays pending. That's why `loading` also looks at `enabled`; it
  // would never end otherwise.
  const { data, isPending } = useQuery({ ...customizationQuery, enabled });
  const { queryKey } = customizationQuery;
  return {
    data: data ?? DEFAULT_ADMIN_CUSTOMIZATION,
    loading: enabled && isPending,
    refetch: () => client.invalidateQueries({ queryKey }),
    // Shows a record in all components with this hook, without another request. Nothing is
    // normalized here, so pass what saving or resetting returned.
    setData: (record: AdminCustomization) => client.setQueryData(queryKey, record),
  };
}
