import { bindFields } from '../../site/editor/bindFields';
import type { HeroButtons, HeroContent } from '../../site/editor/contentModel';
import { PageSlugField } from '../../site/editor/PageSlugField';
import { TextField } from '../../ui/fields/Field';
import { MobileHeroFields } from './MobileHeroFields';

type Hero = HeroContent & HeroButtons;

const EMPTY_HIDES = 'Lascia vuoto e il pulsante non compare sul sito.';

/** The hero of an inner page, with its two buttons. */
export function MobilePageHeroFields({
  content,
  onChange,
}: {
  content: Hero;
  onChange: (fields: Partial<Hero>) => void;
}) {
  const { text } = bindFields(content, onChange);
  return (
    <>
      <MobileHeroFields content={content} onChange={onChange} />
      <TextField
        label="Pulsante 1 — testo"
        placeholder="es. Prenota"
        hint={EMPTY_HIDES}
        {...text('heroCta1Text')}
      />
      <PageSlugField
        label="Pulsante 1 — pagina di destinazione"
        placeholder="es. prenotazioni"
        {...text('heroCta1Link')}
      />
      <TextField
        label="Pulsante 2 — testo (facoltativo)"
        placeholder="es. Consulta il menu"
        hint={EMPTY_HIDES}
        {...text('heroCta2Text')}
      />
      <PageSlugField
        label="Pulsante 2 — pagina di destinazione"
        placeholder="es. menu"
        {...text('heroCta2Link')}
      />
    </>
  );
}
