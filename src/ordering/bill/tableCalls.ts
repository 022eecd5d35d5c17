import { postRecord, readAnswer } from '../../core/http/apiClient';
import { publicPath } from '../publicPaths';
import type { TableLink } from '../tableLink';

/** Calls about the table's bill. Each sends the QR code's token as proof that the guest is at the table. */

const tableProof = ({ table, qrToken }: TableLink) => ({ tableId: Number(table), qrToken });

export const postFromTable = <Answer = void>(link: TableLink, path: string, body: object) =>
  postRecord<Answer>(publicPath(link.slug, path), { ...tableProof(link), ...body });

export const readAtTable = <Answer>(link: TableLink, path: string, more = {}) =>
  readAnswer<Answer>(publicPath(link.slug, path), { params: { ...tableProof(link), ...more } });
