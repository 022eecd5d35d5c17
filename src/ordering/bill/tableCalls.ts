import { apiClient } from '../../core/http/apiClient';
import { publicPath } from '../publicVenueApi';
import type { TableLink } from '../tableLink';

/** Calls about the table's bill. Each carries the proof that the guest sits there. */

const tableProof = ({ table, qrToken }: TableLink) => ({ tableId: Number(table), qrToken });

export const postFromTable = async <Answer = void>(link: TableLink, path: string, body: object) =>
  (await apiClient.post<Answer>(publicPath(link.slug, path), { ...tableProof(link), ...body })).data;

export const readAtTable = async <Answer>(link: TableLink, path: string, more = {}) =>
  (await apiClient.get<Answer>(publicPath(link.slug, path), { params: { ...tableProof(link), ...more } }))
    .data;
