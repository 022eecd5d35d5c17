export interface Mail {
  to: string;
  subject: string;
  text: string;
  link?: string;
}

/** Collects the emails that the platform would send. Tests read them, and the demo prints them in the terminal. */
export class Mailbox {
  readonly sent: Mail[] = [];
  readonly #onMail: (mail: Mail) => void;

  constructor(onMail: (mail: Mail) => void = () => undefined) {
    this.#onMail = onMail;
  }

  send(mail: Mail): void {
    this.sent.push(mail);
    this.#onMail(mail);
  }

  lastTo(address: string): Mail | undefined {
    return this.sent.findLast(({ to }) => to === address);
  }
}
