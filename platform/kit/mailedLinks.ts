import type { Platform } from './platform';
import { refuse } from './refusal';
import { fingerprint, newSecret } from './secrets';
import { platformTable } from './store';

interface Letter {
  to: string;
  subject: string;
  /** What the link opens; the token is added to its query. */
  path: string;
  /** Stands before the link; by default the subject. */
  text?: string;
}

/**
 * Mailed links that are good for one thing, once: `mailedLinks<{ accountId: number }>('passwordResets', HOUR)`.
 * Each carries a token that stands for what it is `about`; only the token's hash is kept.
 */
export function mailedLinks<About>(name: string, lasts: number) {
  const links = platformTable<{ id: number; about: About; print: string; until: number }>(name);

  function find(platform: Platform, token: string) {
    const print = fingerprint(token);
    const now = platform.clock.now().getTime();
    return links(platform).find((link) => link.print === print && link.until >= now);
  }

  return {
    send(platform: Platform, about: About, { to, subject, path, text = subject }: Letter): void {
      const token = newSecret();
      const until = platform.clock.now().getTime() + lasts;
      links(platform).add({ about, print: fingerprint(token), until });
      const link = platform.link(`${path}${path.includes('?') ? '&' : '?'}token=${token}`);
      platform.mail.send({ to, subject, text: `${text}\n${link}`, link });
    },

    /** What a link that is still good is about, without using it up. */
    peek: (platform: Platform, token: string): About | undefined => find(platform, token)?.about,

    /** Uses the link up, or refuses the request. */
    spend(platform: Platform, token: string): About {
      const link = find(platform, token) ?? refuse(400, 'Il link è scaduto o è già stato usato.');
      links(platform).remove(link.id);
      return link.about;
    },

    /** The links that were sent about this stop working. */
    revoke: (platform: Platform, test: (about: About) => boolean): void =>
      links(platform).removeWhere(({ about }) => test(about)),
  };
}
