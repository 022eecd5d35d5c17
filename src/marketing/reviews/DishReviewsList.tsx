/*
 * Offers a choice of dishes and lists the reviews of the chosen one, page by page. The dishes are
 * read first, and the reviews only once a dish is chosen. The list draws the stars itself and
 * leaves the rest of each review to the function passed as `children`, so that different pages can
 * share it. The choice belongs to the caller.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { dishesQuery } from '../../menu/catalogueQueries';
import type { DishReview } from '../../ordering/feedback/dishReviewsModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { DropdownField } from '../../ui/fields/Field';
import { Options } from '../../ui/fields/Options';
import { Stars } from '../../ui/Stars';
import { reviewsOfDishQuery } from './reviewsApi';
import '../../styles/marketing/feedback.css';

/**
 * Gets the dish's id as well, because the caller needs it to read or change the reviews of that
 * dish.
 */
type DrawReview = (review: DishReview, dishId: number) => ReactNode;

/**
 * The id is a string because it is the value of a dropdown; an empty one means that no dish is
 * chosen, and it becomes a number only for the query.
 */
interface DishReviewsListProps {
  /** Held by the page, so that the selected dish is kept while the user looks at another tab. */
  choice: readonly [dishId: string, choose: (dishId: string) => void];
  children: DrawReview;
}

/** Lets the user choose a dish, and shows its reviews, on desktop and phone. */
export function DishReviewsList({ choice: [dishId, choose], children }: DishReviewsListProps) {
  return (
    <AsyncView query={useQuery(dishesQuery)} what="i piatti">
      {(dishes) => (
        <>
          <DropdownField label="Scegli un piatto" value={dishId} onChange={choose}>
            <option value="">—</option>
            <Options of={dishes} />
          </DropdownField>
          {dishId ? (
            <Reviews dishId={Number(dishId)} draw={children} />
          ) : (
            <p className="small soft">Seleziona un piatto per vedere le recensioni ricevute.</p>
          )}
        </>
      )}
    </AsyncView>
  );
}

/**
 * A component of its own, so that its query starts only when it is rendered, which is after a dish
 * was chosen. The `key` on the paged list gives each dish a fresh one, so that how far the user
 * had paged through one dish doesn't carry over to the next.
 */
const Reviews = ({ dishId, draw }: { dishId: number; draw: DrawReview }) => (
  <AsyncView
    query={useQuery(reviewsOfDishQuery(dishId))}
    what="le recensioni"
    empty="Nessuna recensione per questo piatto."
  >
    {(reviews) => (
      <PagedList key={dishId} items={reviews}>
        {(shown) => (
          <ul className="records">
            {shown.map((review) => (
              <li key={review.id} className="feedback-entry">
                <Stars rating={review.rating} />
                {draw(review, dishId)}
              </li>
            ))}
          </ul>
        )}
      </PagedList>
    )}
  </AsyncView>
);
