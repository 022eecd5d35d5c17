import { BUILD, run, setUp, stopIfRecordsAreInUse } from './setup.mjs';

// npm start: builds the client, and serves it with the platform's stand-in.
setUp();
// Check this before the build, which would replace the files that the other server is serving.
await stopIfRecordsAreInUse();
const port = process.env.PORT ?? '4600';
const origin = process.env.PUBLIC_ORIGIN ?? `http://localhost:${port}`;
// A build contains its address, so a second server with its own records needs its own build.
const DIST = process.env.DIST ?? (port === '4600' ? 'dist' : `dist-${port}`);
const env = { ...process.env, DIST, VITE_PUBLIC_ORIGIN: origin };
const built = run('npx', BUILD, { env });
// Don't use the command `tsx`: on a busy machine, it kills the server after Ctrl+C before that has cleaned up.
const server = ['--import', 'tsx', 'platform/main.ts', ...process.argv.slice(2)];
process.exit(built || run('node', server, { env }));
