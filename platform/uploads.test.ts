// @vitest-environment node
import { expect, it } from 'vitest';
import { createDemo } from './demo/demo';
import { Platform } from './kit/platform';
import { Server } from './kit/server';
import { openSession } from './kit/sessions';
import { staffAccounts } from './staff';
import { uploadRoutes } from './uploads';
import { restaurants } from './venues';

/**
 * Both tests share this platform and its records. Requests go straight to the server's app, so no
 * port is opened.
 */
const platform = new Platform({ origin: '', demoPassword: 'prova' });
createDemo(platform);
const server = new Server(platform);
uploadRoutes(server);

/**
 * The second test needs this to be the venue of OWNER, since it expects that account's deletion to
 * change these photos.
 */
const venue = restaurants(platform).all()[0]!;
/**
 * Reads the record again on each call, to show what a request has changed.
 */
const photos = () => restaurants(platform).get(venue.id).photos;

/**
 * Sends a request as the member with this e-mail. The session is opened directly instead of
 * through a sign-in, and the CSRF cookie and header carry the same value.
 */
async function send(email: string, method: string, path: string, file?: File) {
  const { id } = staffAccounts(platform).find((account) => account.email === email)!;
  const { accessToken } = openSession(platform, 'staff', id);
  const headers = { Authorization: `Bearer ${accessToken}`, Cookie: 'XSRF-TOKEN=t', 'X-CSRF-TOKEN': 't' };
  const body = file && new FormData();
  body?.append('file', file!);
  const answer = await server.app.request(path, { method, headers, body });
  // A 204 answer has no body, so parsing it as JSON would fail.
  return { status: answer.status, body: answer.status === 204 ? undefined : await answer.json() };
}

const OWNER = 'titolare@osteria.example';
const PNG = Uint8Array.of(0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a, 0);

it('keeps pictures by what they are, not by what they are called', async () => {
  // The name has a folder, an accent and a misleading ending. The stored address must keep only a
  // plain form of the name, and end in .png because of the content.
  const { body } = await send(OWNER, 'POST', '/api/upload/image', new File([PNG], '../Tiramisù.html'));
  expect(body.url).toMatch(/^\/media\/uploads\/tiramisu-\w+\.png$/);
  const served = await server.app.request(body.url);
  expect(served.headers.get('Content-Type')).toBe('image/png');
  expect(new Uint8Array(await served.arrayBuffer())).toEqual(PNG);

  // The reverse case: name and type both claim a JPEG, but the content is HTML.
  const page = new File(['<script>alert(1)</script>'], 'foto.jpg', { type: 'image/jpeg' });
  expect(await send(OWNER, 'POST', '/api/upload/image', page)).toMatchObject({ status: 415 });
});

it('names the uses of a picture first, then takes it out of them', async () => {
  const before = photos();
  // The demo venue needs at least two photos for this.
  const url = before[1]!;
  const path = `/api/upload/image/${url.split('/').at(-1)}`;

  // Another account gets a 404 even when it confirms.
  expect(await send('titolare@lido.example', 'DELETE', `${path}?confirm=true`)).toMatchObject({
    status: 404,
  });
  // Without confirm=true, the answer lists the uses and the photos stay as they were.
  expect(await send(OWNER, 'DELETE', path)).toMatchObject({
    status: 409,
    body: { usages: [{ type: 'foto del locale' }] },
  });
  expect(photos()).toEqual(before);

  expect(await send(OWNER, 'DELETE', `${path}?confirm=true`)).toMatchObject({ status: 204 });
  expect(photos()).toEqual(before.filter((photo) => photo !== url));
  // The file itself must be gone too, not just its mention in the venue's photos.
  expect((await server.app.request(url)).status).toBe(404);
});
