import { matchesSearch } from '../../core/text/searchText.ts';
/** Made by the build (`build/licences.ts`) and served beside the app. */
export const OPEN_SOURCE_LICENSES_FILE = 'licenze-open-source.json';

export interface OpenSourceLicenseEntry {
  nome: string;
  licenza: string;
  /** A library of the interface, or a component of the Android app. */
  tipo: 'web' | 'nativo';
  versione?: string;
  descrizione?: string;
  url?: string;
  testo?: string;
}

function isEntry(value: unknown): value is OpenSourceLicenseEntry {
  const { nome, licenza, tipo } = Object(value) as Record<string, unknown>;
  return typeof nome === 'string' && typeof licenza === 'string' && (tipo === 'web' || tipo === 'nativo');
}

/** The valid entries; null for what is no list of licences. */
export function parseOpenSourceLicenses(file: unknown): OpenSourceLicenseEntry[] | null {
  const { voci } = Object(file) as Record<string, unknown>;
  return Array.isArray(voci) ? voci.filter(isEntry) : null;
}

export function filterLicenses(entries: OpenSourceLicenseEntry[], search: string): OpenSourceLicenseEntry[] {
  return entries.filter(({ nome, licenza }) => matchesSearch(`${nome} ${licenza}`, search));
}
