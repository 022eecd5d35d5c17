/*
 * Lets the owner choose where the allergen filter appears, whether it starts open and which
 * categories offer it. The component holds no state: each control sends a full copy of value with
 * one field replaced to onChange, and the new value comes back through props. The placement
 * decides what follows the checkbox: a note for TOP, or else the category chips, which wait for
 * the catalogue query.
 */
import { AsyncView } from '../../ui/reading/AsyncView';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { CheckField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { CategoryChips } from './CategoryChips';
import type { MenuPageContent } from './menuPageContent';
import type { MenuSectionProps } from './StyleFields';
import type { Catalogue, CatalogueView } from './useActiveCatalogue';
import { chosenIds, toggleChoice } from './visibleItems';

/**
 * "as const" keeps each value a literal type such as 'TOP' instead of string, so a picked option
 * still has a precise type when it is written into the content.
 */
const ALLERGEN_FILTER_PLACEMENTS = [
  {
    value: 'TOP',
    label: 'Sopra tutto il menu',
    detail:
      'Un filtro solo, in cima. Quando il cliente sceglie i suoi allergeni, i piatti spariscono da tutte le categorie insieme. Comodo se il menu è corto, o se chi ha un’allergia deve poter guardare il menu senza ripetere la scelta a ogni sezione.',
  },
  {
    value: 'CATEGORY',
    label: 'Nelle categorie',
    detail:
      'Un filtro per ogni categoria, in cima alla categoria. Nasconde anche i piatti delle sue sottocategorie. Una via di mezzo: il cliente sceglie una volta per «Antipasti» e vale per tutti gli antipasti, mentre i dolci restano come sono.',
  },
  {
    value: 'SUBCATEGORY',
    label: 'Nelle sottocategorie',
    detail:
      'Un filtro per ogni sottocategoria (e per ogni categoria che tiene i piatti direttamente). Filtra solo le voci di quella sezione: azzerarlo negli antipasti non tocca i dolci. È come funziona oggi.',
  },
] as const;

/**
 * The hint depends on both settings. An unset open flag counts as closed, the same test that the
 * checkbox uses for its tick.
 */
function openingHint({ allergenFilterOpenByDefault, allergenFilterPlacement }: MenuPageContent): string {
  if (allergenFilterOpenByDefault !== true) {
    return 'Chiuso di partenza (consigliato): si vede la domanda, e i 14 allergeni si aprono con un tocco.';
  }
  // Only TOP has a single panel. Any other placement gets the warning about a panel repeated in
  // each section.
  return allergenFilterPlacement === 'TOP'
    ? 'Il pannello è uno solo, in cima: aperto occupa mezzo schermo una volta sola, e il cliente vede subito i 14 allergeni.'
    : '⚠️ Aperto occupa mezzo schermo, e il pannello è ripetuto in ogni sezione con piatti: su un menu lungo il cliente scorre molto prima di arrivare ai piatti. La domanda «Hai allergie o intolleranze?» resta comunque sempre in vista anche a pannello chiuso.';
}

/**
 * Switching to TOP hides the category choice but leaves allergenFilterCategories in value, so the
 * earlier selection is there again when the owner switches back. Spreading value first matters:
 * without it, a change here would drop the rest of the page's content.
 */
export const AllergenFilterPlacement = ({
  value,
  onChange,
  catalogue,
}: MenuSectionProps & { catalogue: CatalogueView }) => (
  <fieldset className="site-editor__group">
    <legend>Dove e come compare</legend>
    <ChoiceGroup
      label="Dove mettere il filtro"
      options={ALLERGEN_FILTER_PLACEMENTS}
      value={value.allergenFilterPlacement}
      onChange={(allergenFilterPlacement) => onChange({ ...value, allergenFilterPlacement })}
    />
    <CheckField
      label="Mostralo già aperto all'arrivo"
      hint={openingHint(value)}
      checked={value.allergenFilterOpenByDefault === true}
      onChange={(allergenFilterOpenByDefault) => onChange({ ...value, allergenFilterOpenByDefault })}
    />
    {value.allergenFilterPlacement === 'TOP' ? (
      <p className="help">
        <strong>«Offrilo in queste categorie» non compare</strong> con il filtro sopra tutto il menu: il
        pannello è uno solo e non appartiene a nessuna categoria, quindi filtra sempre tutti i piatti della
        pagina. Ti serve scegliere le categorie? Sposta il filtro nelle categorie o nelle sottocategorie.
      </p>
    ) : (
      <AsyncView query={catalogue} what="le categorie">
        {({ categories }) => <OfferingCategories value={value} onChange={onChange} categories={categories} />}
      </AsyncView>
    )}
  </fieldset>
);

function OfferingCategories({
  value,
  onChange,
  categories,
}: MenuSectionProps & Pick<Catalogue, 'categories'>) {
  // This must come before the chips and the warning below. With no categories the list of chosen
  // ids would be empty too, and the owner would be told that nothing is selected when there is
  // nothing to select.
  if (categories.length === 0) {
    return <p className="help">Nessuna categoria: il pannello comparirà in tutte quelle che creerai.</p>;
  }
  // The raw choice is read together with the loaded categories, both to toggle an id and to count
  // what is selected. The warning therefore depends on chosenIds finding none, not on the stored
  // field being empty.
  const choice = value.allergenFilterCategories;
  return (
    <>
      <CategoryChips
        label="Offrilo in queste categorie"
        items={categories}
        choice={choice}
        onToggle={(id) =>
          onChange({ ...value, allergenFilterCategories: toggleChoice(choice, id, categories) })
        }
      />
      <p className="help">
        Servono a togliere il pannello da dove non filtra nulla — la carta dei vini, i caffè. Toglilo solo da
        lì: una categoria di piatti senza pannello è una sezione in cui chi ha un'allergia non può filtrare.
      </p>
      {chosenIds(choice, categories).length === 0 && (
        <FieldError>
          ⚠️ Nessuna categoria selezionata: il filtro è acceso ma non comparirà da nessuna parte.
        </FieldError>
      )}
    </>
  );
}
