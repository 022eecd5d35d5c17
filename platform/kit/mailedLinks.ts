import type { Platform } from './platform';
import { refuse } from './refusal';
import { fingerprint, newSecret } from './secrets';
import { platformTable } from './store';

interface Letter {
  to: string;
  subject: string;
  /** Where the link leads. The token is added to the query. */
  path: string;
  /** The text before the link. Defaults to the subject. */
  text?: string;
}

/**
 * Declares a kind of mailed link that works once: `mailedLinks<{ accountId: number }>('passwordResets', HOUR)`.
 * Its token stands for the record that the link is `about`. Only the hash of the token is stored, as `print`.
 */
export function mailedLinks<About>(name: string, lasts: number) {
  const links = platformTable<{ id: number; about: About; print: string; until: number }>(name);

  function find(platform: Platform, token: string) {
    const hash = fingerprint(token);
    const now = platform.clock.now().getTime();
    return links(platform).find((link) => link.print === hash && link.until >= now);
  }

  return {
    send(platform: Platform, about: About, { to, subject, path, text = subject }: Letter): void {
      const token = newSecret();
      const until = platform.clock.now().getTime() + lasts;
      links(platform).add({ about, print: fingerprint(token), until });
      const link = platform.link(`${path}${path.includes('?') ? '&' : '?'}token=${token}`);
      platform.mail.send({ to, subject, text: `${text}\n${link}`, link });
    },

    /** Returns what a valid link is about, without using it up. */
    peek: (platform: Platform, token: string): About | undefined => find(platform, token)?.about,

    /** Uses up the link and returns what it is about. Refuses the request if the link isn't valid any more. */
    spend(platform: Platform, token: string): About {
      const link = find(platform, token) ?? refuse(400, 'Il link è scaduto o è già stato usato.');
      links(platform).remove(link.id);
      return link.about;
    },

    revoke: (platform: Platform, test: (about: About) => boolean): void =>
      links(platform).removeWhere(({ about }) => test(about)),
  };
}
