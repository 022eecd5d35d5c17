import { run, setUp } from './setup.mjs';

// npm start: builds the client, and serves it with the platform's stand-in.
setUp();
const port = process.env.PORT ?? '4600';
const origin = process.env.PUBLIC_ORIGIN ?? `http://localhost:${port}`;
const env = { ...process.env, VITE_PUBLIC_ORIGIN: origin };
const built = run('npx', ['vite', 'build', '--logLevel', 'warn'], { env });
process.exit(built || run('npx', ['tsx', 'platform/main.ts', ...process.argv.slice(2)], { env }));
