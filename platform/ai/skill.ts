import type { PermissionCode } from '../../src/core/session/staffSession';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { permissionsOf, type StaffRequest } from '../venue/staff';
import { namedBy } from './italian';

/** A change to the venue's records. The member sees its label while it runs. */
export interface Work {
  label: string;
  /** Text to send before the change, so that an interrupted request knows later what it had started. */
  says?: string;
  run: () => void;
}

/** A part of an answer: either text or a change. */
export type Step = string | Work;

/** A kind of request that the assistant understands. */
export interface Skill {
  /** Matches the whole request. `answer` gets its named groups. */
  words: RegExp;
  /** Runs again from the start after each interruption or question. So ask before any change, and skip what is done. */
  answer: (desk: Desk, said: Partial<Record<string, string>>) => Iterable<Step>;
}

/** Ends an answer until the member has replied. */
export class Question extends Error {
  readonly options: string[];
  /** True if the member can also type an answer of their own. */
  readonly free: boolean;

  constructor(text: string, options: string[], free: boolean) {
    super(text);
    this.options = options;
    this.free = free;
  }
}

/** If a name is unknown, only offer a short list: nobody wants to read the whole menu because of a typing error. */
const MOST_OPTIONS = 12;

/** The context of a request: who asks, in which venue, and their replies so far. */
export class Desk {
  readonly platform: Platform;
  readonly venue: StaffRequest['venue'];
  readonly #member: StaffRequest['member'];
  readonly #replies: string[];
  /** Everything that the assistant has said about this request so far. */
  readonly told: string;

  constructor(request: StaffRequest & { platform: Platform }, replies: string[] = [], told = '') {
    this.platform = request.platform;
    this.venue = request.venue;
    this.#member = request.member;
    this.#replies = [...replies];
    this.told = told;
  }

  /** Refuses the request if the member's role doesn't allow it. The page for the same change has the same rule. */
  allow(what: string, ...anyOf: PermissionCode[]): void {
    const held = permissionsOf(this.#member, this.venue);
    if (this.#member.owner || anyOf.some((code) => held.includes(code))) return;
    refuse(403, `Il tuo ruolo non permette di ${what}. Chiedi al titolare.`);
  }

  /** Returns the member's reply to this question. If there is none yet, the answer ends with the question. */
  ask(question: string, options: string[] = [], free = true): string {
    const reply = this.#replies.shift();
    if (reply === undefined) throw new Question(question, options, free);
    return reply;
  }

  /** Returns the record that the words refer to. If there are several, asks which one. */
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

// ── Patterns ────────────────────────────────────────────────────────────────────────────────────────

export const ADD =
  '(?:crea(?:re|mi)?|aggiung(?:i|ere|imi)|inseri(?:sci|re)|prepara(?:re|mi)?|genera(?:re)?|fai|fammi)';
export const SHOW =
  '(?:elenca(?:re|mi)?|mostra(?:re|mi)?|fammi vedere|dimmi|vedi|lista|quali|quante|quanti|che|ho|ci sono)';

/** Creates a pattern that matches a whole request. */
export const phrase = (pattern: string) => new RegExp(`^${pattern}$`, 'i');
