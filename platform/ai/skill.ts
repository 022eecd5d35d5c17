import type { PermissionCode } from '../../src/core/session/staffSession';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { permissionsOf, type StaffRequest } from '../venue/staff';
import { namedBy } from './italian';

/** A change to the venue's records. The member sees its name while it runs. */
export interface Work {
  label: string;
  /** Said before it is done, so that a request that was cut knows what it had begun. */
  says?: string;
  run: () => void;
}

/** What an answer is made of: words, and work between them. */
export type Step = string | Work;

/** One kind of request that the assistant understands. */
export interface Skill {
  /** The whole request; its named groups are handed to `answer`. */
  words: RegExp;
  /**
   * Answers it. After a cut or a question the same request is answered again from the start, so it asks
   * before it changes anything, and passes over what is already done.
   */
  answer: (desk: Desk, said: Partial<Record<string, string>>) => Iterable<Step>;
}

/** Ends an answer until the member has replied. */
export class Question extends Error {
  readonly options: string[];
  /** Whether an answer of his own will do, too. */
  readonly free: boolean;

  constructor(text: string, options: string[], free: boolean) {
    super(text);
    this.options = options;
    this.free = free;
  }
}

/** Nobody reads through the whole menu for a name that was mistyped. */
const MOST_OPTIONS = 12;

/** Where a request is dealt with: who asks, in which venue, and what he has already answered. */
export class Desk {
  readonly platform: Platform;
  readonly venue: StaffRequest['venue'];
  readonly #member: StaffRequest['member'];
  readonly #replies: string[];
  /** What the assistant has said about this request so far. */
  readonly told: string;

  constructor(request: StaffRequest & { platform: Platform }, replies: string[] = [], told = '') {
    this.platform = request.platform;
    this.venue = request.venue;
    this.#member = request.member;
    this.#replies = [...replies];
    this.told = told;
  }

  /** Refuses what the member's role doesn't allow, as its own page would. */
  allow(what: string, ...anyOf: PermissionCode[]): void {
    const held = permissionsOf(this.#member, this.venue);
    if (this.#member.owner || anyOf.some((code) => held.includes(code))) return;
    refuse(403, `Il tuo ruolo non permette di ${what}. Chiedi al titolare.`);
  }

  /** The member's reply to this question. When there is none yet, the answer ends with the question. */
  ask(question: string, options: string[] = [], free = true): string {
    const reply = this.#replies.shift();
    if (reply === undefined) throw new Question(question, options, free);
    return reply;
  }

  /** The one record that the words name. Asks which one where they leave a choice. */
  choose<Row extends { name: string }>(words: string, rows: readonly Row[], question: string): Row {
    const found = namedBy(words, rows);
    if (found.length === 1 && found[0]) return found[0];
    const options = (found.length > 0 ? found : rows).map(({ name }) => name);
    const unknown = words && found.length === 0 ? `Non trovo «${words}». ` : '';
    if (options.length === 0 || (unknown && options.length > MOST_OPTIONS))
      return refuse(404, unknown.trim());
    return this.choose(this.ask(unknown + question, options), rows, question);
  }
}

// ── How requests begin ──────────────────────────────────────────────────────────────────────────────

export const ADD =
  '(?:crea(?:re|mi)?|aggiung(?:i|ere|imi)|inseri(?:sci|re)|prepara(?:re|mi)?|genera(?:re)?|fai|fammi)';
export const SHOW =
  '(?:elenca(?:re|mi)?|mostra(?:re|mi)?|fammi vedere|dimmi|vedi|lista|quali|quante|quanti|che|ho|ci sono)';

/** A whole request. */
export const phrase = (pattern: string) => new RegExp(`^${pattern}$`, 'i');
