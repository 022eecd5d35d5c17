/*
 * Holds the state of the dialog that adds a QR code. The user's changes are laid over a default
 * target, and saving fetches the picture of the code for that target, converts it to a data
 * address and puts it on the sheet.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import { printQrOptionsQuery, readPageCode, readTableCode, type PrintQrOptions } from '../printApi';
import { asDataAddress } from './canvasObjects';
import type { PrintSheet } from './PrintSheet';

interface Target {
  kind: 'table' | 'site';
  tableId: number | null;
  sitePath: string;
}

/**
 * Prefers an active table, then the first one. Without tables, the code leads to the first page of
 * the site.
 */
const firstTarget = ({ tables, sitePages }: PrintQrOptions): Target => ({
  kind: tables.length > 0 ? 'table' : 'site',
  tableId: (tables.find(({ active }) => active) ?? tables[0])?.id ?? null,
  sitePath: sitePages[0]?.path ?? '',
});

/** Lets the user choose where a QR code leads, and add it to the sheet. */
export function usePrintQrInsert(sheet: PrintSheet | undefined, onDone: () => void) {
  const options = useQuery({ ...printQrOptionsQuery, staleTime: 0 });
  const [changes, setChanges] = useState<Partial<Target>>({});
  const target = { ...(options.data ? firstTarget(options.data) : { kind: 'site' as const }), ...changes };

  const inserting = useAction(
    async () => {
      // Until the options have loaded, the target has no path. An empty one stands for the home
      // page.
      const { kind, tableId, sitePath = '' } = target;
      const isTable = kind === 'table' && tableId;
      const picture = await (isTable ? readTableCode(tableId) : readPageCode(sitePath));
      // Table 7 gives "qr-table-7", and an empty path gives "qr-site-home".
      const name = isTable ? `qr-table-${tableId}` : `qr-site-${sitePath || 'home'}`;
      await sheet?.insertQrImage(await asDataAddress(picture), name);
    },
    { failed: 'Generazione QR non riuscita.', inPlace: true, ifUnconfirmed: false, onDone },
  );

  const { errors, check } = useFieldErrors({
    table: target.kind === 'table' && !target.tableId && 'Seleziona un tavolo.',
  });

  return {
    options,
    ...target,
    errors,
    change: (change: Partial<Target>) => {
      // Otherwise the message about the previous target would remain beside the new choice.
      inserting.clearError();
      setChanges((before) => ({ ...before, ...change }));
    },
    busy: inserting.busy,
    error: inserting.error,
    save: () => void (check() && inserting.run()),
  };
}

export type QrInsert = ReturnType<typeof usePrintQrInsert>;
