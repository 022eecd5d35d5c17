/*
 * Shows a switch for each sidebar section and for each entry in it. The set of hidden keys belongs
 * to the parent; a switch computes the next set with the navigation helpers and passes it to
 * `onChange`. Switches show visibility while the set holds what is hidden, so values are negated
 * in both directions.
 */
import { useState } from 'react';
import { SwitchField } from '../../ui/fields/Field';
import { NavLabel } from '../navigation/NavLabel';
import {
  buildNavCustomizationSections,
  setNavItemHidden,
  setNavSectionHidden,
  type NavCustomizationSection,
} from '../navigation/navCustomization';

interface EntriesProps {
  hidden: ReadonlySet<string>;
  onChange: (hidden: Set<string>) => void;
}

/**
 * The fallback reason, shown if an entry that cannot be hidden gives none of its own.
 */
const WAY_BACK = 'senza questa voce non avresti più modo di tornare indietro dal pannello.';

export function SidebarEntriesCard(props: EntriesProps) {
  // The builder is passed as the initial state, so the list is built on mount and stays the same
  // while switches change.
  const [sections] = useState(buildNavCustomizationSections);
  return (
    <section className="card appearance-card">
      <h2>Voci del pannello</h2>
      <p className="help">
        Spegni quello che non usi. Spegnere una sezione spegne anche le voci che contiene; puoi sempre
        riaccenderne una sola, e la sezione torna con lei.
      </p>
      <div className="notice notice--warning">
        <p>
          ⚠️ <strong>Nascondere una voce non toglie un permesso.</strong> La pagina resta raggiungibile
          scrivendo il suo indirizzo nel browser: qui stai mettendo in ordine la barra, non chiudendo una
          porta. Per togliere davvero un accesso a una persona del tuo staff usa <strong>Team e ruoli</strong>
          .
        </p>
      </div>
      <div className="appearance-sections">
        {sections.map((section) => (
          <Section key={section.key} section={section} {...props} />
        ))}
      </div>
      <p className="help">
        L'elenco comprende anche le voci dei moduli che non hai attivo (hotel, spiaggia, asporto): spegnerle
        non fa danni, e se un giorno attivi il modulo le ritrovi come le hai lasciate.
      </p>
    </section>
  );
}

function Section({ section, hidden, onChange }: EntriesProps & { section: NavCustomizationSection }) {
  // Entries that must stay visible are left out, since they would keep `allHidden` false forever.
  const hideable = section.items.filter(({ alwaysVisible }) => !alwaysVisible);
  // The length check is needed because `every` is true for an empty list: a section without
  // hideable entries would look switched off. With two hideable entries, hiding one leaves the
  // section on, and hiding both turns its switch off even if the section's own key is not in the
  // set.
  const allHidden = hideable.length > 0 && hideable.every(({ key }) => hidden.has(key));
  // The section's switch goes through `setNavSectionHidden`, which gets the whole section, while
  // an entry's switch also passes its section, so that the helper can adjust both keys.
  return (
    <div className="appearance-section">
      <SwitchField
        label={<strong>{section.label}</strong>}
        aria-label={`Sezione ${section.label}`}
        checked={section.alwaysVisible || !(hidden.has(section.key) || allHidden)}
        disabled={section.alwaysVisible}
        onChange={(shown) => onChange(setNavSectionHidden(hidden, section, !shown))}
      />
      {section.items.map((item) => (
        <SwitchField
          key={item.key}
          label={<NavLabel icon={item.icon} label={item.label} />}
          hint={item.alwaysVisible && `Sempre visibile: ${item.motivoSempreVisibile ?? WAY_BACK}`}
          checked={item.alwaysVisible || !hidden.has(item.key)}
          disabled={item.alwaysVisible}
          onChange={(shown) => onChange(setNavItemHidden(hidden, section, item, !shown))}
        />
      ))}
    </div>
  );
}
