/*
 * Starts the platform from environment variables, prints where to find it and how to sign in, and
 * stops it on a signal. The data folder is checked first, then wiped if asked, then claimed, and
 * only then does the server start on it.
 */
import { rmSync } from 'node:fs';
import { DEMO_ACCOUNTS } from './demo/demo';
import { DEMO_ORDER_PIN, demoTableAddress } from './service/demo/diningRoom';
import { takeFolder, whyFolderIsTaken } from './kit/dataFolder';
import { isPassword } from './kit/secrets';
import { startPlatform } from './start';
import { staffAccounts } from './venue/staff';

const dataDir = process.env.DATA_DIR ?? '.data';
const demoPassword = process.env.DEMO_PASSWORD ?? 'orvetta-demo';
const port = Number(process.env.PORT ?? 4600);

const reason = whyFolderIsTaken(dataDir);
if (reason) {
  console.error(reason);
  process.exit(1);
}
// This must stay after the check, or `--fresh` could delete a folder that is in use. `force` lets
// it pass when the folder doesn't exist yet.
if (process.argv.includes('--fresh')) rmSync(dataDir, { recursive: true, force: true });
takeFolder(dataDir);

const { platform, origin, stop } = await startPlatform({
  port,
  dataDir,
  demoPassword,
  origin: process.env.PUBLIC_ORIGIN,
  pages: process.env.DIST ?? 'dist',
  onMail: ({ to, subject, link }) => console.log(`\n✉  ${to}: ${subject}${link ? `\n   ${link}` : ''}`),
}).catch((error: NodeJS.ErrnoException) => {
  const taken = error.code === 'EADDRINUSE';
  console.error(taken ? `Port ${port} is taken. Choose another: PORT=4700 npm start` : error);
  process.exit(1);
});

// Stored accounts keep the password from their first start.
const owner = staffAccounts(platform).find(({ email }) => email === DEMO_ACCOUNTS[0]?.email);
/**
 * Compares with the stored hash, so the text below shows the password only if it opens the first
 * demo account. After a later change of DEMO_PASSWORD it doesn't match.
 */
const isTheirs = owner !== undefined && isPassword(demoPassword, owner.passwordHash);
const accounts = DEMO_ACCOUNTS.map(({ email, does }) => `  ${email.padEnd(28)} ${does}`);
console.log(`
Orvetta runs on ${process.env.PUBLIC_ORIGIN ?? origin}

  Staff       ${process.env.PUBLIC_ORIGIN ?? origin}/admin
  At a table  ${demoTableAddress(platform)}
              (the PIN for orders is ${DEMO_ORDER_PIN})

Sign in with the password ${isTheirs ? `"${demoPassword}"` : 'that was set before'} as
${accounts.join('\n')}

Stop with Ctrl+C. "npm start -- --fresh" begins again from the demo.`);

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  // With `once`, a second Ctrl+C during a slow stop ends the process at once.
  process.once(signal, () => void stop().then(() => process.exit(0)));
}
