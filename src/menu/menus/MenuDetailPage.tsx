/*
 * Renders the admin page of a single menu, picked by the id in the route. One query feeds the
 * header and both cards, so dishes and schedules are drawn from the same menu object. The header's
 * button only sets a flag; the dialog it asks for is mounted inside the loaded view, where the
 * menu's numeric id is known. The dialog then sends one translation request for the chosen
 * language and is given a way to close itself when that is done.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useParams } from 'react-router';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { Dialog } from '../../ui/dialogs/Dialog';
import { DropdownField } from '../../ui/fields/Field';
import { AdminAiAssistantHint } from '../../ui/page/AdminAiAssistantHint';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { useAction } from '../../ui/writing/useAction';
import { Options } from '../../ui/fields/Options';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { catalogueKeys } from '../catalogueQueries';
import { readMenuLanguages } from '../languages/menuLanguages';
import { MenuDishesCard } from './MenuDishesCard';
import { menuQuery, translateMenu } from './menusApi';
import { MenuSchedulesCard } from './MenuSchedulesCard';
import '../../styles/menu/menus.css';

/**
 * Sample requests for the assistant hint below. The last one says "questo menù", so it makes sense
 * only on a page about one menu.
 */
const EXAMPLES = [
  'Crea 3 categorie: Antipasti, Primi, Secondi',
  'Aggiungi sottocategorie Pasta fresca e Pasta secca alla categoria Primi',
  'Crea 5 piatti di pasta nella categoria Primi, prezzo medio 12€',
  'Aggiungi tutti i piatti della categoria Antipasti a questo menù',
];

/** One menu: its dishes, and when guests see it. */
export default function MenuDetailPage() {
  // The fallback gives menuQuery a string even when the route has no id.
  const { id = '' } = useParams();
  // Until there is data, the title falls back to "Menù" and the translate button isn't rendered,
  // so the dialog can't be asked for before a menu has been read.
  const read = useQuery(menuQuery(id));
  // Kept in the page because the button sits in the header and the dialog inside AsyncView. The
  // dialog is mounted anew at each opening, so its language starts from English again.
  const [isTranslating, setTranslating] = useState(false);
  // The key on the stack remounts both cards when the route moves to another menu. Without it,
  // local state such as the schedule being edited would carry over.
  return (
    <AdminPageShell eventsAdmin>
      <Link className="button button--plain button--small menus-back" to="/admin/menus">
        ← Torna ai Menù
      </Link>
      <AdminPageHeader
        eyebrow="Menù"
        title={read.data?.name ?? 'Menù'}
        subtitle={read.data?.description}
        actions={
          read.data && (
            <button type="button" className="button button--line" onClick={() => setTranslating(true)}>
              ✨ Traduci con AI
            </button>
          )
        }
      />
      <AsyncView
        query={read}
        what="il menù"
        loading="Caricamento..."
        failed="Errore nel caricamento del menù"
      >
        {(menu) => (
          <div key={menu.id} className="stack">
            <div className="menus-detail">
              <MenuDishesCard menu={menu} />
              <MenuSchedulesCard menu={menu} />
            </div>
            <AdminAiAssistantHint
              intro="L'assistente AI può aiutarti a creare categorie, sottocategorie e piatti per questo menù."
              examples={EXAMPLES}
            />
            {isTranslating && <MenuTranslateModal menuId={menu.id} onClose={() => setTranslating(false)} />}
          </div>
        )}
      </AsyncView>
    </AdminPageShell>
  );
}

/**
 * The keys are the codes sent with the request; the labels appear in the dropdown and in the final
 * notice.
 */
const TRANSLATION_LANGUAGES: Record<string, string> = { en: 'English', de: 'Deutsch', fr: 'Français' };

/** Can be closed while the request is running, because the result is shown as a notice. */
function MenuTranslateModal({ menuId, onClose }: { menuId: number; onClose: () => void }) {
  // Must be a key of TRANSLATION_LANGUAGES, or the notice would have no label to show.
  const [language, setLanguage] = useState('en');
  const { data: venue } = useRestaurantMe();
  const { defaultLocale, extraLocales } = readMenuLanguages(venue ?? {});
  // Undefined until the venue is known, so the hint doesn't flash up while loading. With default
  // "it" and extra ["en"], picking "de" gives true and shows the hint, "en" gives false. It only
  // informs: the translation can still be started.
  const isHidden = venue && ![defaultLocale, ...extraLocales].includes(language);
  // The language is used both in the request and in the notice. The dropdown is disabled while
  // busy, which keeps the two the same.
  const { run, busy } = useAction(() => translateMenu(menuId, language), {
    failed: 'Errore durante la traduzione',
    done: `Menu tradotto in ${TRANSLATION_LANGUAGES[language]}`,
    refresh: catalogueKeys,
    onDone: onClose,
  });
  return (
    <Dialog
      title="Traduci menu con AI"
      onClose={onClose}
      onSubmit={() => void run()}
      actions={
        <>
          <button type="button" className="button" disabled={busy} onClick={onClose}>
            Annulla
          </button>
          <button type="submit" className="button button--main" disabled={busy}>
            {busy ? '⏳ Traduzione in corso…' : 'Traduci'}
          </button>
        </>
      }
    >
      <p className="soft">Seleziona la lingua in cui vuoi tradurre il menu.</p>
      <DropdownField
        label="Lingua"
        hint={isHidden && 'I clienti la trovano solo se la aggiungi in «Lingue del menu».'}
        value={language}
        disabled={busy}
        onChange={setLanguage}
      >
        <Options of={TRANSLATION_LANGUAGES} />
      </DropdownField>
    </Dialog>
  );
}
