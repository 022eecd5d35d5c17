interface PublishedEvent {
  id: number;
  topic: string;
  event: string;
  data: string;
}

type Follower = (event: PublishedEvent) => void;

const REMEMBERED = 500;

/** Sends events to the open streams, and missed events to clients that reconnect. */
export class EventHub {
  // Starts with the time, so that IDs keep growing after a restart, and new events aren't taken for old ones.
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

  /** Follows a topic, starting with the events after `lastId` if it is given. Returns a function that stops it. */
  follow(topic: string, lastId: number | undefined, tell: Follower): () => void {
    const follower: Follower = (event) => event.topic === topic && tell(event);
    if (lastId !== undefined) this.#past.filter(({ id }) => id > lastId).forEach(follower);
    this.#followers.add(follower);
    return () => void this.#followers.delete(follower);
  }
}

export const writeEvent = ({ id, event, data }: Omit<PublishedEvent, 'topic'>) =>
  `id: ${id}\nevent: ${event}\ndata: ${data}\n\n`;
