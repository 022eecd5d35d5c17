import { AssistantMark } from '../AssistantMark';
import '../../styles/ui/assistant-hint.css';

interface AdminAiAssistantHintProps {
  title?: string;
  intro: string;
  /** Messages that the user could write to the assistant. */
  examples: string[];
  note?: string;
}

/** Explains on a staff page what the assistant can do there. */
export function AdminAiAssistantHint(props: AdminAiAssistantHintProps) {
  const { title = 'Assistente AI', intro, examples, note } = props;
  return (
    <section className="assistant-hint" aria-label={`${title}: suggerimenti per la chat`}>
      <h2 className="assistant-hint__title">
        <AssistantMark size={16} /> {title}
      </h2>
      <p>{intro}</p>
      <ul>
        {examples.map((example) => (
          <li key={example}>«{example}»</li>
        ))}
      </ul>
      {note && <p className="soft">{note}</p>}
    </section>
  );
}
