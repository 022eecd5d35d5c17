/*
 * Reads and writes the tourist tax settings and the DAC7 data, and downloads the monthly report.
 * The settings pass through `tidy` after a read and after a save, so both give the form the same
 * complete shape. DAC7 records are returned as they arrive.
 */
import { queryOptions } from '@tanstack/react-query';
import { putRecord, readFile, readRecord, readRecordOr } from '../../core/http/apiClient';
import { saveFile } from '../../core/page/saveFile';
import { asArray } from '../../core/text/values';
import type { HotelDac7Data, TassaSoggiornoConfig } from './taxModel';

const TAX = '/api/hotel/tassa-soggiorno';
const DAC7 = '/api/hotel/dac7';

/**
 * The defaults follow the spread, so they replace null as well as missing fields.
 */
const tidy = (config: Partial<TassaSoggiornoConfig>): TassaSoggiornoConfig => ({
  ...config,
  cents: config.cents ?? 0,
  enabled: config.enabled ?? false,
  maxNotti: config.maxNotti ?? null,
  esenzioni: asArray(config.esenzioni),
  periodi: asArray(config.periodi),
});

export const touristTaxQuery = queryOptions({
  queryKey: ['hotel-tassa-config'],
  // If the fallback {} is used, `tidy` makes it a disabled tax of 0 cents without a cap.
  queryFn: async () => tidy(await readRecordOr<Partial<TassaSoggiornoConfig>>(`${TAX}/config`, {})),
  staleTime: 0,
});

/** Exemptions and periods that aren't sent stay unchanged. */
export const saveTouristTax = async (config: Partial<TassaSoggiornoConfig>) =>
  tidy(await putRecord<TassaSoggiornoConfig>(`${TAX}/config`, config));

/**
 * Takes months from 1 to 12 and pads them only in the file name: March 2025 gives
 * "tassa-soggiorno-2025-03.csv". If the read rejects, no file is saved and the caller gets the
 * error.
 */
export async function downloadTaxReport(year: number, month: number): Promise<void> {
  const report = await readFile(`${TAX}/export`, { params: { year, month } });
  saveFile(`tassa-soggiorno-${year}-${String(month).padStart(2, '0')}.csv`, report);
}

export const dac7Query = queryOptions({
  queryKey: ['hotel-dac7'],
  queryFn: () => readRecord<HotelDac7Data>(DAC7),
  staleTime: 0,
});

export const saveRegistrationNumber = (text: string) =>
  putRecord<HotelDac7Data>(DAC7, { businessRegistrationNumber: text.trim() || null });
