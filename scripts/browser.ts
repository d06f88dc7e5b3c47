/*
 * Finds a Chromium to run, and as root on Debian installs one if there is none. A browser named in
 * the environment goes before the PATH, and a wrong name is an error rather than a reason to
 * search on.
 */
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** The browser for the journeys: the one that `CHROMIUM_PATH` names, or the first on the PATH. */
export function findBrowser(): string {
  const named = process.env.CHROMIUM_PATH;
  if (named && !isExecutable(named)) throw new Error(`CHROMIUM_PATH names no program: ${named}`);
  // An empty `CHROMIUM_PATH` counts as unset.
  const browser = named || onPath();
  if (browser) return browser;
  if (!existsSync('/etc/debian_version') || process.getuid?.() !== 0)
    throw new Error('The journeys need Chromium: install it, or name one in CHROMIUM_PATH.');
  console.log('Installing Chromium for the journeys.');
  const install = () => run('apt-get', 'install', '-y', '--no-install-recommends', 'chromium');
  // A fresh machine has no list of packages yet.
  if (!install()) {
    run('apt-get', 'update');
    install();
  }
  // Success is judged by whether a browser can now be found, not by how apt-get ended.
  const installed = onPath();
  if (!installed) throw new Error('Chromium could not be installed: apt-get install chromium tells why.');
  return installed;
}

/**
 * The order of the folders decides first, and that of the names only within a folder.
 */
const onPath = (): string | undefined =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => NAMES.map((name) => join(folder, name)))
    .find(isExecutable);

function isExecutable(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/**
 * False as well when the command cannot be started, since its status is then null.
 */
const run = (command: string, ...values: string[]): boolean =>
  spawnSync(command, values, {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  }).status === 0;
