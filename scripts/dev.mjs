/*
 * Runs the platform as a child process and Vite inside this one, and ties their lives together:
 * the child's exit ends this process, and a signal here is passed on to the child. Both learn the
 * client's address from the environment, so it is filled before either starts.
 */
import { spawn } from 'node:child_process';
import { setUp, stop, stopIfRecordsAreInUse } from './setup.mjs';

// npm run dev: starts the client and, on the next port, the platform's stand-in. Both reload when their code changes.
setUp();
await stopIfRecordsAreInUse();
const port = process.env.PORT ?? '4600';
const platformPort = String(Number(port) + 1);

const origin = `http://localhost:${port}`;
Object.assign(process.env, { PLATFORM_PORT: platformPort, VITE_PUBLIC_ORIGIN: origin });

const platform = spawn('node_modules/.bin/tsx', ['watch', '--clear-screen=false', 'platform/main.ts'], {
  stdio: 'inherit',
  shell: process.platform === 'win32',
  env: { ...process.env, PORT: platformPort, PUBLIC_ORIGIN: origin },
});
platform.once('exit', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => platform.kill(signal));

try {
  const { createServer } = await import('vite');
  const client = await createServer();
  await client.listen();
  client.printUrls();
} catch (error) {
  // The first exit handler would end the process without a word, so it gives way to one that
  // explains the failure once the child is gone.
  platform.removeAllListeners('exit');
  platform.once('exit', () =>
    stop(
      `${error.message}. npm run dev takes two ports, ${port} and ${platformPort}. Choose others: PORT=4700 npm run dev`,
    ),
  );
  platform.kill();
}
