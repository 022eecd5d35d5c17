/*
 * Turns a written request into catalogue entries through AI, for one kind of entry at a time. The
 * tabs offer the kinds that the user's rights allow, and each kind keeps its own text in session
 * state. A request is checked on the phone first, then handed to the catalogue builder, whose
 * outcome is added to a log on the screen. The category list serves the header and the check that
 * dishes and subcategories have somewhere to go.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { hapticFeedback } from '../../core/native/haptics';
import { BUILDER_LABELS, BUILDER_NOUNS, NO_CATEGORY, phoneSummary } from '../../menu/ai/builderTexts';
import { useBuilderRights } from '../../menu/ai/builderRights';
import { BUILDER_KINDS, type BuilderKind } from '../../menu/ai/builderRules';
import { DishesToSell } from '../../menu/ai/DishesToSell';
import { useCatalogueBuilder } from '../../menu/ai/useCatalogueBuilder';
import { categoriesQuery } from '../../menu/catalogueQueries';
import { AI_REQUEST_MISSING, AiMessageField } from '../../ui/ai/AiMessages';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useSessionState } from '../../ui/forms/useSessionState';
import { StaleNotice } from '../../ui/reading/AsyncView';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';

/**
 * The Record type demands an entry for every BuilderKind, so adding a kind without a label and
 * hint fails to compile.
 */
export const AI_BUILDER_KINDS: Record<BuilderKind, { label: string; hint: string }> = {
  categories: { label: 'Categorie', hint: 'es. Antipasti, Primi, Secondi, Dolci' },
  subcategories: { label: 'Sottocat.', hint: 'es. Pasta fresca e Pasta secca nella categoria Primi' },
  dishes: { label: 'Piatti', hint: 'es. 5 piatti di pasta romana, prezzo medio 12€' },
  menus: { label: 'Menù', hint: 'es. 3 menù: pranzo Lun-Ven 12-15, cena 19-23, weekend' },
  recipes: { label: 'Ricette', hint: 'es. 3 ricette di pasta tradizionale romana' },
  tables: { label: 'Tavoli', hint: 'es. 10 tavoli da 2 posti, 5 tavoli da 4 posti' },
};

/** The request for each kind. All of them are kept when the user switches to another kind or page. */
const NOTHING_ASKED: Partial<Record<BuilderKind, string>> = {};

/** Creates dishes, tables and more with AI, from one request. */
export default function MobileAiBuilderScreen() {
  const categories = useQuery(categoriesQuery);
  const mayCreate = useBuilderRights();
  const kinds = BUILDER_KINDS.filter(mayCreate);
  // Stays undefined until a tab is tapped. Until then the first permitted kind is used, and it
  // follows the rights if they change.
  const [chosen, setKind] = useState<BuilderKind>();
  // Everybody who can open this screen may edit dishes.
  const kind = chosen ?? kinds[0] ?? 'dishes';
  const [texts, setTexts] = useSessionState('ai-builder', NOTHING_ASKED);
  const text = texts[kind] ?? '';
  // Newest first, and kept only while the screen is mounted. The rows are keyed by length minus
  // index, so existing rows keep their keys when one is added in front: of three entries the
  // oldest has key 1 and the newest 3, and the next one gets 4.
  const [log, setLog] = useState<{ step: string; message: string }[]>([]);
  useMobileHeader({
    title: 'Costruisci con AI',
    subtitle: categories.data && `${categories.data.length} categorie oggi`,
  });

  const building = useCatalogueBuilder({
    failed: 'Operazione AI non riuscita. Riprova tra poco.',
    onFailed: () => hapticFeedback('error'),
    // The tabs stay usable during generation, so the outcome's own kind decides which text to
    // clear, not the tab now shown. The text is cleared only if it still equals the request once
    // trimmed: "5 piatti " matches the sent "5 piatti" and goes, while words changed since then
    // stay.
    onDone(outcome, request) {
      hapticFeedback('success');
      setLog((before) => [{ step: BUILDER_LABELS[outcome.kind], message: phoneSummary(outcome) }, ...before]);
      setTexts((now) =>
        now[outcome.kind]?.trim() === request.text ? { ...now, [outcome.kind]: undefined } : now,
      );
    },
  });
  const { label, hint } = AI_BUILDER_KINDS[kind];
  // A request of spaces alone counts as missing.
  const { errors, check, reset } = useFieldErrors({ request: !text.trim() && AI_REQUEST_MISSING });

  function generate(): void {
    if (!check()) return void hapticFeedback('error');
    const needsCategory = kind === 'subcategories' || kind === 'dishes';
    // Blocks only when the list has loaded and is empty. While it is loading or after it failed,
    // the length is undefined, which is not 0, so the request is still sent.
    if (needsCategory && categories.data?.length === 0) {
      hapticFeedback('error');
      building.fail(NO_CATEGORY);
    } else void building.run(kind, { text: text.trim() });
  }

  return (
    <div className="stack">
      <MobileTabs
        label="Cosa creare"
        look="strip"
        options={kinds.map((id) => ({ id, label: AI_BUILDER_KINDS[id].label }))}
        value={kind}
        onChange={(next) => {
          // Both kinds of message belong to the former tab: the builder's error and the
          // missing-request error share one field, and would otherwise appear under the new kind.
          setKind(next);
          building.clearError();
          reset();
        }}
      />
      {categories.error && (
        <StaleNotice
          what="le categorie"
          message="Le categorie non si sono caricate."
          onRetry={() => void categories.refetch()}
        />
      )}
      <AiMessageField
        label={`Descrivi cosa vuoi in «${label}»`}
        rows={4}
        placeholder={hint}
        disabled={building.busy}
        error={errors.request ?? building.error}
        value={text}
        onChange={(typed) => setTexts((now) => ({ ...now, [kind]: typed || undefined }))}
      />
      <MobileButton block size="hot" disabled={building.busy} onClick={generate}>
        {building.busy ? 'Generazione…' : `✨ Genera ${BUILDER_NOUNS[kind]}`}
      </MobileButton>
      <DishesToSell />
      <div className="stack" role="log">
        {log.map(({ step, message }, index) => (
          <p key={log.length - index}>
            <b>{step}:</b> {message}
          </p>
        ))}
      </div>
    </div>
  );
}
