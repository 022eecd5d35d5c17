/*
 * Lists the dishes that wait to be sold and puts those with a price on sale with one button. The
 * hook supplies both the list and the action, and the component only splits off the priced dishes.
 * Those without a price stay listed with a hint on where to add it.
 */
import { eurosToCents, formatEuroCents } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import { FailureLine } from '../../ui/reading/FailureLine';
import { PagedList } from '../../ui/reading/PagedList';
import { useDishesToSell } from './useDishesToSell';
import '../../styles/menu/ai-builder.css';

/** Lists the AI's new dishes with their prices, so that staff can check them and put them all on sale at once. */
export function DishesToSell() {
  const { waiting, selling } = useDishesToSell();
  // A price of 0 counts as missing. With prices 12, 0 and 8, the heading says 3 dishes, the button
  // offers 2, and the hint about missing prices appears.
  const priced = waiting.filter(({ price }) => price > 0);
  // This return must stay below the hook call, because React needs the same hooks on every render.
  if (waiting.length === 0) return null;
  // The list shows pages of 10, but the button sends all priced dishes, including those on other
  // pages.
  return (
    <section className="stack ai-builder__sell" aria-label="Piatti da mettere in vendita">
      <h2>{pluralize(waiting.length, 'piatto nuovo', 'piatti nuovi')} da mettere in vendita</h2>
      <p className="help">
        {waiting.length === 1 ? 'Non è ancora visibile' : 'Non sono ancora visibili'} ai clienti: controlla i
        prezzi.
        {priced.length < waiting.length && ' Se a un piatto manca il prezzo, scrivilo in «Listino».'}
      </p>
      <PagedList items={waiting} size={10}>
        {(shown) => (
          <ul className="records">
            {shown.map(({ id, name, price }) => (
              <li key={id} className="record">
                <span className="record__main as-typed">{name}</span>
                <span className="record__figure">
                  {price > 0 ? formatEuroCents(eurosToCents(price)) : 'senza prezzo'}
                </span>
              </li>
            ))}
          </ul>
        )}
      </PagedList>
      <FailureLine>{selling.error}</FailureLine>
      {priced.length > 0 && (
        <div>
          <button
            type="button"
            className="button button--main"
            disabled={selling.busy}
            onClick={() => void selling.run(priced)}
          >
            {selling.busy ? 'Attendere…' : `Metti in vendita ${pluralize(priced.length, 'piatto', 'piatti')}`}
          </button>
        </div>
      )}
    </section>
  );
}
