/*
 * Collects the ids of bundled modules and the source files of assets, reduces them to package
 * folders, and reads the manifest and licence files there into one JSON asset. This happens in
 * `generateBundle`, since only then is it known what the bundle contains.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Plugin, Rolldown } from 'vite';
import {
  OPEN_SOURCE_LICENSES_FILE,
  type OpenSourceLicenseEntry,
} from '../src/public-site/legal/openSourceLicenses.ts';

/** Generates the list for the licences page from the packages whose code, styles or fonts are in the bundle. */

const PACKAGE_FOLDER = /^.*node_modules\/(@[^/]+\/)?[^/]+/;
/**
 * Only the start of the name counts: `LICENSE-MIT.txt` and `COPYING` match, `MIT-LICENSE` doesn't.
 */
const LICENCE_FILE = /^(licen[cs]e|copying)/i;

interface Manifest {
  name: string;
  version?: string;
  license?: string | { type: string };
  description?: string;
  homepage?: string;
  capacitor?: { android?: unknown };
}

function shippedPackages(bundle: Rolldown.OutputBundle): string[] {
  const sources = Object.values(bundle).flatMap((file) =>
    file.type === 'chunk' ? file.moduleIds : file.originalFileNames,
  );
  // The pattern is greedy, so the innermost package wins: `node_modules/a/node_modules/b/x.js`
  // gives `node_modules/a/node_modules/b`.
  const folders = sources.flatMap((path) => PACKAGE_FOLDER.exec(path.replaceAll('\\', '/'))?.[0] ?? []);
  // Drops folders without a manifest, which `entryOf` would fail to read.
  return [...new Set(folders.map((folder) => resolve(folder)))].filter((folder) =>
    existsSync(join(folder, 'package.json')),
  );
}

function entryOf(folder: string): OpenSourceLicenseEntry {
  const read = (file: string) => readFileSync(join(folder, file), 'utf8').trim();
  const { name, version, license, description, homepage, capacitor } = JSON.parse(
    read('package.json'),
  ) as Manifest;
  // `isFile` leaves out folders such as `licenses`, which match the pattern but can't be read as a
  // file.
  const texts = readdirSync(folder, { withFileTypes: true }).filter(
    (file) => file.isFile() && LICENCE_FILE.test(file.name),
  );
  return {
    nome: name,
    versione: version ?? '',
    licenza: (typeof license === 'object' ? license.type : license) ?? 'Non dichiarata',
    // Capacitor plugins may contain native Android code.
    tipo: capacitor?.android ? 'nativo' : 'web',
    descrizione: description,
    url: homepage,
    testo: texts.map((file) => read(file.name)).join('\n\n'),
  };
}

export function licencesPlugin({ VITE_APP_FLAVOUR }: Record<string, string | undefined>): Plugin {
  return {
    name: 'licences',
    apply: 'build',
    generateBundle(_options, bundle) {
      // A package installed twice in the same version gives one entry, two versions give two.
      const releases = new Map(
        shippedPackages(bundle)
          .map(entryOf)
          .map((entry) => [`${entry.nome}@${entry.versione}`, entry]),
      );
      const voci = [...releases.values()].toSorted((a, b) => a.nome.localeCompare(b.nome, 'en'));
      // Any other value, or none, counts as `cliente`.
      const app = VITE_APP_FLAVOUR === 'locale' ? 'locale' : 'cliente';
      this.emitFile({
        type: 'asset',
        fileName: OPEN_SOURCE_LICENSES_FILE,
        source: JSON.stringify({ app, voci }),
      });
    },
  };
}
