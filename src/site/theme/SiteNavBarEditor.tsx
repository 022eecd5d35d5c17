/*
 * Edits the navigation bar: the order, side and visibility of its pages, the spacing, and one
 * highlighted button. A single config object, held by useSiteRecord, feeds the fit preview, the
 * sortable list and the button's fields. Each of them sends partial changes back to it, so the
 * preview follows edits before they are saved. There are two ways to write the config: submitting
 * the form saves the edited one, and the restore action saves the default one. Both share one lock
 * and one error line.
 */
import { useQueryClient } from '@tanstack/react-query';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { CheckField, DropdownField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { SortableArrow, SortableHandle, SortableList } from '../../ui/sortable/SortableList';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { SITE_CTA_HREF_MAX_LENGTH } from '../siteLinks';
import { useSiteRecord } from '../useSiteRecord';
import type { SiteLook } from './SiteBar';
import {
  DEFAULT_SITE_NAV_CONFIG,
  NAV_SPACING_OPTIONS,
  readSide,
  readSpacing,
  type SiteNavConfig,
  type SiteNavItem,
} from './siteNav';
import { SiteNavBarFitPreview } from './SiteNavBarFitPreview';
import { saveSiteNav, siteNavQuery } from './themeApi';
import { ThemeSelect } from './themeFields';

/**
 * Everything except disabled goes on to the fit preview: the theme, the name, the logo and the
 * number of social icons. None of that is edited here.
 */
export function SiteNavBarEditor({
  disabled,
  ...preview
}: SiteLook & { socialIcons: number; disabled: boolean }) {
  const client = useQueryClient();
  const bar = useSiteRecord({
    query: siteNavQuery,
    // The config is edited in the shape in which it is loaded, with no extra form fields.
    toForm: (config) => config,
    save: saveSiteNav,
    inPlace: true,
  });
  // Saves the default config and puts the answer into the query cache, so readers of that query
  // get the restored layout without waiting for a refetch. If saving fails, the await throws
  // before setQueryData runs, and the cache keeps the previous config.
  const restoring = useAction(
    async () => client.setQueryData(siteNavQuery.queryKey, await saveSiteNav(DEFAULT_SITE_NAV_CONFIG)),
    {
      failed: 'Salvataggio non riuscito. Riprova.',
      inPlace: true,
      // Restoring doesn't go through bar.save, so the form has to be told separately. Without this
      // step it could go on showing edits made before the restore.
      onDone() {
        bar.reset();
        bar.markSaved();
      },
    },
  );
  // One busy flag for both actions keeps a restore and a normal save, which write the same config,
  // from being started side by side.
  const { busy, error: failure } = combineActions(bar, restoring);
  // Also handed to the sortable list, because a disabled fieldset stops native controls but not
  // dragging.
  const locked = disabled || busy;

  // The restore button appears only for a configured bar, as an unconfigured one already has the
  // automatic layout. Its type="button" matters: inside a form, a button without a type would
  // submit the edits.
  return (
    <AsyncView
      query={bar.view}
      loading="Caricamento della barra…"
      failed="Non è stato possibile leggere la barra di navigazione."
    >
      {(config) => (
        <Form onSubmit={bar.save}>
          <fieldset className="stack site-theme__fields" disabled={locked}>
            <p className="small">
              {config.configured
                ? 'La barra di questo sito è configurata: ordine, lato e visibilità sono quelli qui sotto.'
                : 'Questa è la disposizione automatica che il sito ha adesso. Salvando la rendi tua: da quel momento decidi tu ordine e posizioni.'}
            </p>
            <SiteNavBarFitPreview {...preview} config={config} />
            <p className="help">
              Trascina per cambiare l'ordine (da sinistra a destra). Togliere la spunta «In barra» nasconde la
              voce dalla barra e dal menu del telefono: la pagina resta pubblicata e raggiungibile dal piede
              del sito.
            </p>
            <Items items={config.items} locked={locked} onChange={(items) => bar.change({ items })} />
            <div className="form-grid">
              <ThemeSelect
                label="Spaziatura fra i pulsanti"
                options={NAV_SPACING_OPTIONS}
                value={config.spacing}
                onChange={(spacing) => bar.change({ spacing: readSpacing(spacing) })}
              />
            </div>
            <p className="help">
              Tre scelte e non un numero libero: più spazio significa barra più larga, e la barra si trasforma
              nel menu ☰ appena le voci non entrano più tutte intere.
            </p>
            <HighlightedButton config={config} onChange={bar.change} />
            <FailureLine>{failure}</FailureLine>
            <div className="save-bar">
              <button type="submit" className="button button--main">
                {bar.saveLabel('Salva barra')}
              </button>
              {config.configured && (
                <button type="button" className="button button--plain" onClick={() => void restoring.run()}>
                  Ripristina barra automatica
                </button>
              )}
            </div>
          </fieldset>
        </Form>
      )}
    </AsyncView>
  );
}

/**
 * Shared by the rows and the highlighted button. The preview compares ctaSide with these same two
 * values.
 */
const SIDES = (
  <>
    <option value="LEFT">A sinistra del logo</option>
    <option value="RIGHT">A destra del logo</option>
  </>
);

/**
 * Lists the items of both sides together, in one order. Each change, whether a move or an edited
 * row, passes a whole new array upwards. Array.with copies, so the config that is being shown
 * isn't mutated: hiding the second of three items calls with(1, …) and leaves the other two
 * objects as they were.
 */
function Items({
  items,
  locked,
  onChange,
}: {
  items: SiteNavItem[];
  locked: boolean;
  onChange: (items: SiteNavItem[]) => void;
}) {
  // Without items there is nothing to sort, so an explanation takes the list's place.
  if (items.length === 0)
    return (
      <p className="blank">
        Nessuna pagina pubblicata oltre alla home: la barra è vuota finché non ne pubblichi una.
      </p>
    );
  return (
    <SortableList
      className="records"
      items={items}
      keyOf={({ pageId }) => pageId}
      nameOf={({ title }) => title}
      suspended={locked}
      onReorder={(reordered) => onChange(reordered)}
    >
      {(item, index) => (
        <SiteNavBarRow
          item={item}
          onChange={(fields) => onChange(items.with(index, { ...item, ...fields }))}
        />
      )}
    </SortableList>
  );
}

/**
 * Shows one page of the bar. The checkbox is the inverse of the stored field: ticked means hidden
 * is false. Hiding an item only disables its side selector, so the side is kept and applies again
 * once the item is shown. The handle and the arrows get no item or index, and so depend on being
 * rendered inside SortableList.
 */
function SiteNavBarRow({
  item: { title, slug, side, hidden },
  onChange,
}: {
  item: SiteNavItem;
  /**
   * Gets only the changed fields; Items merges them into the full item.
   */
  onChange: (fields: Partial<SiteNavItem>) => void;
}) {
  return (
    <div className={hidden ? 'record tools soft' : 'record tools'}>
      <SortableHandle title="Trascina per cambiare l'ordine nella barra" />
      <p className="record__main">
        <span className="record__title">{title}</span>
        {slug && <span className="record__detail">/{slug}</span>}
      </p>
      <SortableArrow towards="start" label={`Sposta «${title}» verso sinistra`} />
      <SortableArrow towards="end" label={`Sposta «${title}» verso destra`} />
      <select
        className="input"
        aria-label={`Lato di «${title}»`}
        disabled={hidden}
        value={side}
        onChange={({ target }) => onChange({ side: readSide(target.value) })}
      >
        {SIDES}
      </select>
      <CheckField label="In barra" checked={!hidden} onChange={(shown) => onChange({ hidden: !shown })} />
    </div>
  );
}

/**
 * Edits the highlighted button through fields of the same config. Switching the button off removes
 * its fields from view but leaves label, address and side in the config, so switching it on again
 * brings them back.
 */
function HighlightedButton({
  config,
  onChange,
}: {
  config: SiteNavConfig;
  onChange: (fields: Partial<SiteNavConfig>) => void;
}) {
  const { items, ctaEnabled, ctaLabel, ctaHref, ctaSide } = config;
  // Whether the button leads to a page is derived from the address and not stored. With a page
  // "menu", "/menu" selects that page, while "tel:…" or an empty address selects the last option
  // and shows the text field. Typing exactly "/menu" there therefore swaps the field for the
  // page's entry. Hidden items count too, so the button may lead to a page that isn't in the bar.
  const leadsToPage = items.some(({ slug }) => `/${slug}` === ctaHref);
  // Serves both the list and the text field. Choosing "Altro indirizzo" passes an empty string,
  // which clears the page's address and makes the text field appear.
  const setHref = (href: string) => onChange({ ctaHref: href });
  return (
    <>
      <CheckField
        label="Pulsante in evidenza nella barra"
        hint="Un solo pulsante, con un colore diverso dalle voci: serve all'azione che vuoi far compiere (prenotare, chiamare, ordinare). Compare anche nel menu del telefono. I colori sono quelli del pulsante primario, in «Sezione Benvenuti»."
        checked={ctaEnabled}
        onChange={(on) => onChange({ ctaEnabled: on })}
      />
      {ctaEnabled && (
        <div className="form-grid">
          <TextField
            label="Testo del pulsante"
            maxLength={60}
            placeholder="Prenota un tavolo"
            value={ctaLabel}
            onChange={(label) => onChange({ ctaLabel: label })}
          />
          <DropdownField label="Destinazione" value={leadsToPage ? ctaHref : ''} onChange={setHref}>
            {items.map(({ pageId, slug, title }) => (
              <option key={pageId} value={`/${slug}`}>
                Pagina «{title}»
              </option>
            ))}
            <option value="">Altro indirizzo (telefono, link esterno…)</option>
          </DropdownField>
          {!leadsToPage && (
            <TextField
              label="Indirizzo"
              hint="Deve iniziare con «/» (una pagina del sito), «https://», «tel:» o «mailto:»."
              maxLength={SITE_CTA_HREF_MAX_LENGTH}
              placeholder="tel:+390000000000 oppure https://…"
              value={ctaHref}
              onChange={setHref}
            />
          )}
          <DropdownField
            label="Lato del pulsante"
            value={ctaSide}
            onChange={(side) => onChange({ ctaSide: readSide(side) })}
          >
            {SIDES}
          </DropdownField>
        </div>
      )}
    </>
  );
}
