import { useQueryClient } from '@tanstack/react-query';
import { Suspense, useState } from 'react';
import { Skeleton } from '../../ui/reading/AsyncView';
import { lazyScreen } from '../../ui/lazyScreen';
import { dishReviewsQuery } from '../table/tableOrderApi';
import type { TableLink } from '../tableLink';
import { ReviewsToggle } from './ReviewsToggle';

const OpenReviews = lazyScreen(() => import('./OpenReviews'));

/** What guests think of a dish. It is read when somebody wants to know. */
export function DishReviewsPanel({ link, dishId }: { link: TableLink; dishId: number }) {
  const [isOpen, setOpen] = useState(false);
  const known = useQueryClient().getQueryData(dishReviewsQuery(link, dishId).queryKey);
  return (
    <div className="reviews">
      <ReviewsToggle isOpen={isOpen} known={known} onToggle={() => setOpen(!isOpen)} />
      {isOpen && (
        <div className="reviews__content">
          <Suspense fallback={<Skeleton />}>
            <OpenReviews link={link} dishId={dishId} />
          </Suspense>
        </div>
      )}
    </div>
  );
}
