import { BUILD, run, setUp, stopIfRecordsAreInUse } from './setup.mjs';

// npm start: builds the client, and serves it with the platform's stand-in.
setUp();
// Before the build, which would replace the files that the other server is showing.
await stopIfRecordsAreInUse();
const port = process.env.PORT ?? '4600';
const origin = process.env.PUBLIC_ORIGIN ?? `http://localhost:${port}`;
// The client is built for one address: a second server, with records of its own, has another build.
const DIST = process.env.DIST ?? (port === '4600' ? 'dist' : `dist-${port}`);
const env = { ...process.env, DIST, VITE_PUBLIC_ORIGIN: origin };
const built = run('npx', BUILD, { env });
// Without the command `tsx`: on a busy machine it kills the server before that has tidied up after Ctrl+C.
const server = ['--import', 'tsx', 'platform/main.ts', ...process.argv.slice(2)];
process.exit(built || run('node', server, { env }));
