import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** Prepares what every command needs. Runs on a machine that has nothing but Node. */

const OLDEST = [20, 19];

export function run(command, args, options = {}) {
  return spawnSync(command, args, { stdio: 'inherit', shell: process.platform === 'win32', ...options })
    .status;
}

export function stop(message) {
  console.error(message);
  process.exit(1);
}

function checkNode() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < OLDEST[0] || (major === OLDEST[0] && minor < OLDEST[1]))
    stop(`Orvetta needs Node ${OLDEST.join('.')} or newer; this is ${process.version}.`);
}

/** Installs the packages if they are missing, or older than package-lock.json. */
export function setUp() {
  checkNode();
  // Builds made here never serve real guests, so card payments go to the stand-in's own page.
  process.env.VITE_TEST_PAYMENT_ORIGIN ??= 'self';
  const changed = (path) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  if (changed('node_modules/.package-lock.json') >= changed('package-lock.json')) return;
  console.log('Installing packages …');
  if (run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']) !== 0)
    stop('The packages could not be installed.');
}

/** Stops if another server uses the same data folder, because they would overwrite each other's records. */
export async function stopIfRecordsAreInUse() {
  const { tsImport } = await import('tsx/esm/api');
  const { whyFolderIsTaken } = await tsImport('../platform/kit/dataFolder.ts', import.meta.url);
  const reason = whyFolderIsTaken(process.env.DATA_DIR ?? '.data');
  if (reason) stop(reason);
}

/** Bypasses Vite's lock, which prevents parallel builds of a project. Ours write to different folders. */
export const BUILD = ['vite', 'build', '--logLevel', 'warn', '--bypass-lock'];

/** The installed app has its files on an origin of its own. In the journeys, the platform is at this one. */
export const INSTALLED_APP = { DIST: 'dist-tests-app', VITE_PLATFORM_ORIGIN: 'http://platform.localhost' };

/** Builds the client for tests and benchmarks, in another folder than the build that `npm start` is serving. */
export function buildApart() {
  process.env.DIST = 'dist-tests';
  return run('npx', BUILD) === 0;
}

// The headless shell comes first, because it needs a third of the time.
const BROWSERS = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];

const findOnPath = (names) =>
  names
    .flatMap((name) => (process.env.PATH ?? '').split(delimiter).map((folder) => join(folder, name)))
    .find((path) => existsSync(path));

/** Returns the browser for the journeys: the one named in CHROMIUM, an installed one, or a newly installed one. */
export async function findBrowser() {
  const { chromium } = await import('playwright-core');
  const own = chromium.executablePath();
  const known = () => process.env.CHROMIUM || findOnPath(BROWSERS) || (existsSync(own) ? own : undefined);
  if (known()) return known();

  console.log('Installing Chromium …');
  if (findOnPath(['apt-get']) && process.getuid?.() === 0) {
    run('apt-get', ['update', '-qq'], { stdio: 'ignore' });
    // Until their own fonts are loaded, pages use a font as wide as Arial, as on most devices.
    run('apt-get', ['install', '-y', '-qq', 'chromium-headless-shell', 'fonts-liberation'], {
      stdio: 'ignore',
    });
  }
  if (!known()) run('npx', ['playwright-core', 'install', 'chromium'], { stdio: 'ignore' });
  return known();
}
