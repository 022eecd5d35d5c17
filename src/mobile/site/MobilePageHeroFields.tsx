/*
 * Combines the shared title and subtitle fields with two button editors. Both parts report through
 * the same onChange, so the caller handles one stream of partial edits.
 */
import { bindFields } from '../../site/editor/bindFields';
import type { HeroButtons, HeroContent } from '../../site/editor/contentModel';
import { MobileHeroFields } from './MobileHeroFields';
import { MobilePageButton } from './MobilePageButton';

type Hero = HeroContent & HeroButtons;

const EMPTY_HIDES = 'Lascia vuoto e il pulsante non compare sul sito.';

/** Edits the hero of an inner page, with its two buttons. */
export function MobilePageHeroFields({
  content,
  onChange,
}: {
  content: Hero;
  onChange: (fields: Partial<Hero>) => void;
}) {
  // The bound props are spread after the placeholder and hint, so they would win if a name were in
  // both.
  const { text } = bindFields(content, onChange);
  return (
    <>
      <MobileHeroFields content={content} onChange={onChange} />
      <MobilePageButton
        number={1}
        text={{ placeholder: 'es. Prenota', hint: EMPTY_HIDES, ...text('heroCta1Text') }}
        link={text('heroCta1Link')}
      />
      <MobilePageButton
        number={2}
        text={{ placeholder: 'es. Consulta il menu', hint: EMPTY_HIDES, ...text('heroCta2Text') }}
        link={text('heroCta2Link')}
      />
    </>
  );
}
