/*
 * Takes in videos for social posts and serves them again under a public address. An upload is
 * checked, written to the platform's files under a random name and listed in a table, and that
 * table then decides which names can be fetched.
 */
import { randomUUID } from 'node:crypto';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { anyone, file, type Server } from '../kit/server';
import { platformTable } from '../kit/store';
import { staff } from '../venue/staff';

/** The videos of posts. They are stored unchanged. */

const films = platformTable<{ id: number; filename: string }>('socialFilms');

const LARGEST_FILM = 100 * 1024 * 1024;
const FILM_TYPES = { mp4: 'video/mp4', mov: 'video/quicktime' };

async function keepFilm(platform: Platform, form: FormData): Promise<string> {
  const sent = form.get('file');
  // A plain text field named `file` arrives as a string and is refused like a missing one.
  if (!sent || typeof sent === 'string') return refuse(400, 'Manca il video da caricare.');
  if (sent.size > LARGEST_FILM) return refuse(413, 'Il massimo è 100 MB per video.');
  const bytes = new Uint8Array(await sent.arrayBuffer());
  // MP4 and MOV files carry `ftyp` in bytes 4 to 7 and a brand in the next four. The brand `qt`
  // with two spaces means MOV, and any other is kept as MP4. The name and type that the browser
  // sent play no part.
  const mark = Buffer.from(bytes.subarray(4, 12)).toString('latin1');
  if (!mark.startsWith('ftyp')) return refuse(415, 'Questo file non è un video: usa MP4 o MOV.');
  const filename = `${randomUUID()}.${mark.endsWith('qt  ') ? 'mov' : 'mp4'}`;
  platform.files.write(filename, bytes);
  films(platform).add({ filename });
  return `/media/films/${filename}`;
}

export function filmRoutes(server: Server): void {
  server.post('/api/upload/video', staff('DASHBOARD'), async ({ platform, form }) => ({
    url: await keepFilm(platform, form),
  }));
  server.get('/media/films/:filename', anyone, ({ platform, params }) => {
    // The name from the address is only compared with the table, and files are read by the stored
    // name.
    const film = films(platform).find(({ filename }) => filename === params.filename);
    const bytes = film && platform.files.read(film.filename);
    if (!bytes) return refuse(404, 'Questo video non esiste più.');
    return file(bytes, FILM_TYPES[film.filename.endsWith('mov') ? 'mov' : 'mp4'], {});
  });
}
