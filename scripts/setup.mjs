import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** What every command needs before it can begin. Runs on a machine that has nothing but Node. */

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

/** Installs the packages when there are none, or when the list of them is newer than they are. */
export function setUp() {
  checkNode();
  // Nothing that is built from here meets real guests: card payments go to the stand-in's own page.
  process.env.VITE_TEST_PAYMENT_ORIGIN ??= 'self';
  const changed = (path) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  if (changed('node_modules/.package-lock.json') >= changed('package-lock.json')) return;
  console.log('Installing packages …');
  if (run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']) !== 0)
    stop('The packages could not be installed.');
}

/** Two servers on one folder of records would overwrite each other. */
export async function stopIfRecordsAreInUse() {
  const { tsImport } = await import('tsx/esm/api');
  const { whyFolderIsTaken } = await tsImport('../platform/kit/dataFolder.ts', import.meta.url);
  const reason = whyFolderIsTaken(process.env.DATA_DIR ?? '.data');
  if (reason) stop(reason);
}

/** Vite refuses a second build of a project while one lasts. Ours write into folders of their own. */
export const BUILD = ['vite', 'build', '--logLevel', 'warn', '--bypass-lock'];

/** An installed app has its files on an origin of its own. The journeys' browser finds the platform at this one. */
export const INSTALLED_APP = { DIST: 'dist-tests-app', VITE_PLATFORM_ORIGIN: 'http://platform.localhost' };

/** Builds the client for tests and measurements, apart from the one that `npm start` is showing. */
export function buildApart() {
  process.env.DIST = 'dist-tests';
  return run('npx', BUILD) === 0;
}

// The one without windows needs a third of the time.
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

/** The browser for the journeys: the one that CHROMIUM names, one that is installed, or a new one. */
export async function findBrowser() {
  const { chromium } = await import('playwright-core');
  const own = chromium.executablePath();
  const known = () => process.env.CHROMIUM || findOnPath(BROWSERS) || (existsSync(own) ? own : undefined);
  if (known()) return known();

  console.log('Installing Chromium …');
  if (findOnPath(['apt-get']) && process.getuid?.() === 0) {
    run('apt-get', ['update', '-qq'], { stdio: 'ignore' });
    // Pages are laid out in a font as wide as Arial until their own has come, as on most devices.
    run('apt-get', ['install', '-y', '-qq', 'chromium-headless-shell', 'fonts-liberation'], {
      stdio: 'ignore',
    });
  }
  if (!known()) run('npx', ['playwright-core', 'install', 'chromium'], { stdio: 'ignore' });
  return known();
}
