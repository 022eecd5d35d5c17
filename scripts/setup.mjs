import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { createHash } from 'node:crypto';

/** What every command needs before it can begin. Runs on a machine that has nothing but Node. */

const OLDEST = [20, 19];
const INSTALLED = 'node_modules/.installed';

export function run(command, args, options = {}) {
  return spawnSync(command, args, { stdio: 'inherit', shell: process.platform === 'win32', ...options })
    .status;
}

function stop(message) {
  console.error(message);
  process.exit(1);
}

function checkNode() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < OLDEST[0] || (major === OLDEST[0] && minor < OLDEST[1]))
    stop(`Orvetta needs Node ${OLDEST.join('.')} or newer; this is ${process.version}.`);
}

/** Installs the packages when there are none, or when the list of them has changed. */
export function setUp() {
  checkNode();
  const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
  if (existsSync(INSTALLED) && readFileSync(INSTALLED, 'utf8') === wanted) return;
  console.log('Installing packages …');
  if (run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']) !== 0)
    stop('The packages could not be installed.');
  writeFileSync(INSTALLED, wanted);
}

const BROWSERS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

const findOnPath = (names) => {
  const folders = (process.env.PATH ?? '').split(':');
  return names
    .flatMap((name) => folders.map((folder) => `${folder}/${name}`))
    .find((path) => existsSync(path));
};

/** The browser for the journeys: the one that CHROMIUM names, one that is installed, or a new one. */
export function findBrowser() {
  const known = () => process.env.CHROMIUM ?? findOnPath(BROWSERS);
  if (known()) return known();
  if (findOnPath(['apt-get']) && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    run('apt-get', ['update', '-qq'], { stdio: 'ignore' });
    run('apt-get', ['install', '-y', '-qq', 'chromium'], { stdio: 'ignore' });
  }
  return known();
}
