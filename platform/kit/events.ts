/** One thing that happened in a venue, for those who follow it live. */
interface PublishedEvent {
  id: number;
  topic: string;
  event: string;
  data: string;
}

type Follower = (event: PublishedEvent) => void;

const REMEMBERED = 500;

/** Carries events to the open streams, and again to those that lost their connection meanwhile. */
export class EventHub {
  // Ids go on growing over a restart, so that nobody takes a new event for an old one.
  #lastId = Date.now();
  readonly #past: PublishedEvent[] = [];
  readonly #followers = new Set<Follower>();

  publish(topic: string, event: string, data: unknown): void {
    this.#lastId += 1;
    const published = { id: this.#lastId, topic, event, data: JSON.stringify(data) };
    this.#past.push(published);
    if (this.#past.length > REMEMBERED) this.#past.shift();
    for (const follower of this.#followers) follower(published);
  }

  /** Follows a topic, from the event after `lastId` on when there is one. Returns what ends it. */
  follow(topic: string, lastId: number | undefined, tell: Follower): () => void {
    const follower: Follower = (event) => event.topic === topic && tell(event);
    if (lastId !== undefined) this.#past.filter(({ id }) => id > lastId).forEach(follower);
    this.#followers.add(follower);
    return () => void this.#followers.delete(follower);
  }
}

export const writeEvent = ({ id, event, data }: Omit<PublishedEvent, 'topic'>) =>
  `id: ${id}\nevent: ${event}\ndata: ${data}\n\n`;
