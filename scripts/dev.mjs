import { spawn } from 'node:child_process';
import { setUp } from './setup.mjs';

// npm run dev: the client reloads while it is edited, and so does the platform's stand-in behind it.
setUp();
const port = process.env.PORT ?? '4600';
const platformPort = String(Number(port) + 1);
const env = { ...process.env, PLATFORM_PORT: platformPort, VITE_PUBLIC_ORIGIN: `http://localhost:${port}` };

const options = { stdio: 'inherit', shell: process.platform === 'win32' };
const children = [
  spawn('npx', ['tsx', 'watch', '--clear-screen=false', 'platform/main.ts'], {
    ...options,
    env: { ...env, PORT: platformPort, PUBLIC_ORIGIN: `http://localhost:${port}` },
  }),
  spawn('npx', ['vite'], { ...options, env }),
];
for (const child of children) {
  child.once('exit', (code) => {
    for (const other of children) other.kill();
    process.exitCode = code ?? 0;
  });
}
