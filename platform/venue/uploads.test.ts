/*
 * Tests the picture routes over HTTP against one running demo, signed in as the owner of a venue.
 * Uploads must be judged by their bytes, and a deletion has to pass the checks on venue,
 * permissions and confirmation in turn. Both tests share the demo's data, and the second one
 * really removes a photo.
 */
import { expect, it } from 'vitest';
import type { Restaurant } from '../../src/venue/restaurant';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';

const running = await runningDemo();
const call = await staffCalls(running, 'titolare@osteria.example');

function upload(content: BlobPart, name: string) {
  const form = new FormData();
  form.append('file', new File([content], name, { type: 'image/jpeg' }));
  return call<{ url: string }>('POST', '/api/upload/image', form);
}

it('recognises pictures by their content, not by their name', async () => {
  // The eight bytes of the PNG signature and one more. Both the .html name and the JPEG type set
  // by upload() contradict them.
  const png = Uint8Array.of(0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a, 0);
  const { url } = (await upload(png, '../Tiramisù.html')).data;
  expect(url).toMatch(/^\/media\/uploads\/tiramisu-\w+\.png$/);
  const served = await fetch(running.origin + url);
  expect(served.headers.get('Content-Type')).toBe('image/png');
  expect(new Uint8Array(await served.arrayBuffer())).toEqual(png);

  expect(await upload('<script>alert(1)</script>', 'foto.jpg')).toMatchObject({ status: 415 });
});

it('lists the uses of a picture first, and removes it from them after a confirmation', async () => {
  const photos = async () => (await call<Restaurant>('GET', '/api/restaurant/me')).data.photos;
  const before = await photos();
  // Needs a demo venue with at least two photos.
  const url = before[1]!;
  const path = `/api/upload/image/${url.split('/').at(-1)}`;

  // The cook can't edit pictures at all, and the waiter can't edit those of the venue.
  for (const email of ['cucina@osteria.example', 'sala@osteria.example']) {
    const colleague = await staffCalls(running, email);
    expect(await colleague('DELETE', `${path}?confirm=true`)).toMatchObject({ status: 403 });
  }
  const neighbour = await staffCalls(running, 'titolare@lido.example');
  // The owner of another venue gets 404 rather than 403, since the lookup only covers their own
  // library.
  expect(await neighbour('DELETE', `${path}?confirm=true`)).toMatchObject({ status: 404 });
  expect(await call('DELETE', path)).toMatchObject({
    status: 409,
    data: { usages: [{ type: 'foto del locale' }] },
  });
  // None of the refused requests, confirmed or not, may have touched the list.
  expect(await photos()).toEqual(before);

  expect(await call('DELETE', `${path}?confirm=true`)).toMatchObject({ status: 204 });
  expect(await photos()).toEqual(before.filter((photo) => photo !== url));
  expect((await fetch(running.origin + url)).status).toBe(404);
});
