/** Thrown to refuse a request. The user sees `message`, so it has to be written for them. */
export class Refusal extends Error {
  readonly status: number;
  readonly details: Record<string, unknown>;

  constructor(status: number, message: string, details: Record<string, unknown> = {}) {
    super(message);
    this.status = status;
    this.details = details;
  }
}

export function refuse(status: number, message: string, details?: Record<string, unknown>): never {
  throw new Refusal(status, message, details);
}
