/*
 * Lets the user tick the search texts that the AI should write. The dialog keeps no state: ticks,
 * prompt handling and closing all come from `ai`. A ticked box adds its field to the next request.
 */
import { AiProposal } from '../../ui/ai/AiProposal';
import { CheckField } from '../../ui/fields/Field';
import type { SearchTextsAi } from './useSearchTextsAi';

/**
 * `as const` keeps the names as literal types, which `ai.ticked` and `ai.tick` require.
 */
const TEXTS = [
  { name: 'seoTitle', label: 'Titolo SEO' },
  { name: 'seoDescription', label: 'Meta descrizione' },
  { name: 'seoKeywords', label: 'Keywords' },
] as const;

export const SearchTextsAiDialog = ({ ai }: { ai: SearchTextsAi }) => (
  <AiProposal
    ai={ai.proposal}
    title="Proposta SEO con AI"
    description="Come in /admin/settings: titolo (max 60), meta descrizione (max 160) e keywords."
    fields={
      <div>
        {TEXTS.map(({ name, label }) => (
          <CheckField
            key={name}
            label={label}
            checked={ai.ticked.includes(name)}
            onChange={(isTicked) => ai.tick(name, isTicked)}
          />
        ))}
      </div>
    }
    placeholder="es. tono locale, città, specialità in cucina…"
    promptOptional
    onClose={ai.close}
  />
);
