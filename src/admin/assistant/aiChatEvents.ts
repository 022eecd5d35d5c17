import { parseRecord } from '../../core/text/json';

/** The events that the assistant sends while it answers. They are validated here, and nowhere else. */
export type AiChatEvent =
  | { type: 'tool'; badge: string | undefined }
  | { type: 'chunk'; text: string }
  | { type: 'ask'; domanda: string; opzioni: string[]; rispostaLibera: boolean }
  | { type: 'done'; text: string; truncated: boolean }
  | { type: 'error'; message: string | undefined };

const text = (value: unknown) => (typeof value === 'string' ? value : '');

function readEvent(line: string, name: string): AiChatEvent | undefined {
  const fields = parseRecord(line);
  if (!fields) return undefined;
  switch (text(fields.type) || name) {
    case 'tool': {
      const badge = text(fields.label) || text(fields.toolName) || 'Sto lavorando';
      return { type: 'tool', badge: fields.phase === 'end' ? undefined : badge };
    }
    case 'chunk':
      return { type: 'chunk', text: text(fields.text) };
    case 'ask': {
      const domanda = text(fields.domanda).trim();
      const opzioni = (Array.isArray(fields.opzioni) ? fields.opzioni : [])
        .map((option) => text(option).trim())
        .filter(Boolean);
      // Without suggested answers, there are no buttons to show.
      if (!domanda || opzioni.length === 0) return undefined;
      return { type: 'ask', domanda, opzioni, rispostaLibera: fields.rispostaLibera !== false };
    }
    case 'done':
      return { type: 'done', text: text(fields.text), truncated: fields.truncated === true };
    case 'error':
      return { type: 'error', message: text(fields.message) || undefined };
    default:
      return undefined;
  }
}

/** Turns the text of an answer into events, wherever the network splits it. Each "data:" line is an event. */
export function createAiChatEventReader(): (chunk: string) => AiChatEvent[] {
  let unfinished = '';
  let name = '';

  function readLine(line: string): AiChatEvent[] {
    if (line.startsWith('event:')) name = line.slice('event:'.length).trim();
    if (!line.startsWith('data:')) return [];
    const event = readEvent(line.slice('data:'.length), name);
    name = '';
    return event ? [event] : [];
  }

  return (chunk) => {
    const lines = (unfinished + chunk).split('\n');
    unfinished = lines.pop() ?? '';
    return lines.flatMap(readLine);
  };
}
