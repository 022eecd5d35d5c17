import { spawn } from 'node:child_process';
import { setUp } from './setup.mjs';

// npm run dev: the client reloads while it is edited, and so does the platform's stand-in behind it.
setUp();
const port = process.env.PORT ?? '4600';
const platformPort = String(Number(port) + 1);
const env = { ...process.env, PLATFORM_PORT: platformPort, VITE_PUBLIC_ORIGIN: `http://localhost:${port}` };

const options = { stdio: 'inherit', shell: process.platform === 'win32' };
const children = [
  spawn('node_modules/.bin/tsx', ['watch', '--clear-screen=false', 'platform/main.ts'], {
    ...options,
    env: { ...env, PORT: platformPort, PUBLIC_ORIGIN: `http://localhost:${port}` },
  }),
  spawn('node_modules/.bin/vite', [], { ...options, env }),
];
const stop = () => children.forEach((child) => child.kill());

// Both end together, whoever ends first and however it is asked for.
for (const child of children) {
  child.once('exit', (code) => {
    stop();
    process.exitCode = code ?? 0;
  });
}
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, stop);
