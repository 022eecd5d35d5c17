/*
 * Guides staff through creating menus with AI in one dialog that changes its content: questions,
 * suggestions and a final message. No step is stored. It follows from the state of
 * `useMenuAssistant`: no suggestions yet, suggestions to create, or an empty list after at least
 * one menu was created. The steps share that one assistant object, so answers and counts last from
 * one step to the next. The last step closes itself, unless there are gaps to read.
 */
import { useEffect, useEffectEvent } from 'react';
import { Dialog } from '../../ui/dialogs/Dialog';
import { FailureLine } from '../../ui/reading/FailureLine';
import { CheckField, TextAreaField, TextField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { FormDialog } from '../../ui/forms/FormDialog';
import { EMPTY_MENU_NOTE } from './menusModel';
import { suggestedSchedule, type MenuSuggestion } from './menuSuggestions';
import { scheduleSummary } from './schedules';
import { readScheduleTimeFormat } from './timeOfDay';
import { useMenuAssistant, type MenuAssistant } from './useMenuAssistant';

const TITLE = '✨ Assistente AI per Menù';
/**
 * Long enough to see the final message. Applies only if there are no gaps.
 */
const CLOSE_AFTER_MS = 1_500;

interface MenuAiAssistantModalProps {
  /**
   * Passed straight to the assistant. The steps don't use it.
   */
  menuCount: number;
  /** Called with an error that must stay visible after the dialog is closed. */
  onError: (text: string) => void;
  onClose: () => void;
}

interface StepProps {
  assistant: MenuAssistant;
  onClose: () => void;
}

/**
 * The assistant is created here, above the steps, because each step is a different component and
 * would lose its own state when the next one replaces it.
 */
export function MenuAiAssistantModal({ menuCount, onError, onClose }: MenuAiAssistantModalProps) {
  const assistant = useMenuAssistant(menuCount, onError);
  const { suggestions, createdCount, creating } = assistant;
  // Missing suggestions and an empty list differ: missing ones show the questions, while an empty
  // list means that an answer is there.
  if (!suggestions) return <OptionsStep assistant={assistant} onClose={onClose} />;
  // An empty list alone isn't enough, because the AI may have proposed nothing. With
  // `createdCount` at 0 the suggestions step stays and says so. While creation is still running,
  // that step stays too, so the final message can't appear early.
  const isFinished = suggestions.length === 0 && createdCount > 0 && !creating.busy;
  if (isFinished) return <FinishedStep assistant={assistant} onClose={onClose} />;
  return <SuggestionsStep assistant={assistant} suggestions={suggestions} onClose={onClose} />;
}

/**
 * Asks for the number, kind and occasion of the menus. `generating` acts as the dialog's form,
 * with its `run` as the save function. The number is kept from 1 to 5: entering 8 gives
 * `Math.min(5, 8)`, so 5, entering 0 gives 1, and a cleared field that reports undefined also
 * gives 1.
 */
function OptionsStep({ assistant: { options, change, generating }, onClose }: StepProps) {
  return (
    <FormDialog
      title={TITLE}
      form={{ ...generating, save: generating.run }}
      saveLabel="✨ Genera suggerimenti"
      busyLabel="⏳ Generazione in corso…"
      onClose={onClose}
    >
      <p className="small soft">
        L'AI ti aiuterà a creare menù professionali in pochi secondi. Rispondi ad alcune domande per ottenere
        suggerimenti personalizzati.
      </p>
      <NumberField
        label="Quanti menù vuoi creare?"
        value={options.count}
        onChange={(count = 1) => change({ count: Math.min(5, Math.max(1, count)) })}
      />
      <TextField
        label="Tipo di menù (es: Pranzo, Cena, Brunch, Degustazione)"
        placeholder="Pranzo"
        value={options.menuType}
        onChange={(menuType) => change({ menuType })}
      />
      <TextField
        label="Occasione (es: Tutti i giorni, Weekend, Festività)"
        placeholder="Tutti i giorni"
        value={options.occasion}
        onChange={(occasion) => change({ occasion })}
      />
      <TextAreaField
        label="Descrizione completa con orari e dettagli"
        rows={5}
        placeholder="Es: Colazione dalle 8 alle 11, pranzo dalle 12 alle 15, bar dalle 15 alle 19, cena dalle 19 alle 21, dopo cena solo d'estate dalle 21 alle 02:00"
        value={options.additionalContext}
        onChange={(additionalContext) => change({ additionalContext })}
      />
      <div>
        <CheckField
          label="Crea automaticamente le schedulazioni orarie"
          hint="L'AI analizzerà il testo e creerà automaticamente gli orari di attivazione per ogni menù"
          checked={options.autoSchedule}
          onChange={(autoSchedule) => change({ autoSchedule })}
        />
      </div>
      <div>
        <CheckField
          label="Aggiungi automaticamente i piatti ai menù"
          hint="L'AI assocerà automaticamente i piatti appropriati a ciascun menù in base al tipo"
          checked={options.autoAddDishes}
          onChange={(autoAddDishes) => change({ autoAddDishes })}
        />
      </div>
    </FormDialog>
  );
}

/**
 * Lists the suggestions, which can be created together or one by one. Both ways call the same
 * `creating.run` with a list: the main button passes all suggestions, and a card passes a list
 * with just its own. They therefore share one busy state and one error.
 */
function SuggestionsStep({ assistant, suggestions, onClose }: StepProps & { suggestions: MenuSuggestion[] }) {
  const { options, createdCount, creating, gaps, back } = assistant;
  const hoursOf = (suggestion: MenuSuggestion) => {
    // Worked out from the current options, so that the card shows the hours that match them.
    // Without a schedule, the card says that the menu is always visible.
    const schedule = suggestedSchedule(suggestion, options);
    return schedule
      ? scheduleSummary(schedule, readScheduleTimeFormat()).join(' · ')
      : 'Senza orari: sempre visibile';
  };
  // True only if the AI proposed nothing. An empty list after menus were created leads to the
  // final step instead. The main button is then hidden, and the text sends staff back to describe
  // more.
  const isEmpty = suggestions.length === 0 && !creating.busy;
  return (
    <Dialog
      title={TITLE}
      wide
      busy={creating.busy}
      error={creating.error}
      onClose={onClose}
      actions={
        <>
          <button type="button" className="button" onClick={back}>
            ← Indietro
          </button>
          <button type="button" className="button" onClick={onClose}>
            Chiudi
          </button>
          {!isEmpty && (
            <button
              type="button"
              className="button button--main"
              onClick={() => void creating.run(suggestions)}
            >
              {creating.busy ? '⏳ Creazione in corso…' : `✨ Genera tutti i ${suggestions.length} menù`}
            </button>
          )}
        </>
      }
    >
      <p className="small soft">
        {isEmpty
          ? "L'AI non ha proposto nessun menù. Torna indietro e descrivi meglio cosa vuoi."
          : `Ecco i suggerimenti dell'AI. Usa "Genera tutti i menù" per crearli insieme, oppure clicca su un singolo suggerimento.`}
      </p>
      {createdCount > 0 && (
        <output className="notice notice--success">
          ✓ {createdCount} menù {createdCount === 1 ? 'creato' : 'creati'}
        </output>
      )}
      <FailureLine sign>{gaps.join(' ')}</FailureLine>
      <div className="menus-grid">
        {suggestions.map((suggestion, index) => (
          <button
            key={index}
            type="button"
            className="card menus-suggestion"
            onClick={() => void creating.run([suggestion])}
          >
            <strong>{suggestion.name}</strong>
            <span className="small soft">{suggestion.description}</span>
            <span className="small">{hoursOf(suggestion)}</span>
          </button>
        ))}
      </div>
    </Dialog>
  );
}

/**
 * Confirms the number of created menus. If dishes weren't to be added automatically, it also
 * explains why the new menus are inactive, with one wording for a single menu and another for
 * several.
 */
function FinishedStep({ assistant: { createdCount, gaps, options }, onClose }: StepProps) {
  // Calls the latest `onClose` without making it a dependency. Otherwise a parent that passes a
  // new function on each render would restart the timer each time.
  const close = useEffectEvent(onClose);
  // Gaps are messages about what is missing. They are shown as the dialog's error.
  const isWhole = gaps.length === 0;
  useEffect(() => {
    // With gaps the dialog stays open until staff close it, so that they have time to read them.
    if (!isWhole) return;
    const timer = setTimeout(() => close(), CLOSE_AFTER_MS);
    // Stops the timer if staff close the dialog first. Without this, `onClose` would be called a
    // second time.
    return () => clearTimeout(timer);
  }, [isWhole]);
  return (
    <Dialog
      title={TITLE}
      error={gaps.join(' ')}
      onClose={onClose}
      actions={
        <button type="button" className="button button--main" onClick={onClose}>
          Chiudi
        </button>
      }
    >
      <h3>🎉 Tutti i menù sono stati creati</h3>
      <p>Hai creato {createdCount} menù con successo.</p>
      {!options.autoAddDishes && (
        <p className="soft">
          {createdCount === 1
            ? EMPTY_MENU_NOTE
            : 'Sono disattivati finché sono vuoti: li attivi quando aggiungi i primi piatti.'}
        </p>
      )}
    </Dialog>
  );
}
