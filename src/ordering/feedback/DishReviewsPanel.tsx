/*
 * Shows a toggle with the cached rating, and mounts the list and its form on demand. Both use the
 * key from `dishReviewsQuery`, so what `OpenReviews` loads also fills the toggle.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { Skeleton } from '../../ui/reading/AsyncView';
import { lazyScreen } from '../../ui/lazyScreen';
import { dishReviewsQuery } from '../table/tableOrderApi';
import type { TableLink } from '../tableLink';
import { ReviewsToggle } from './ReviewsToggle';

const OpenReviews = lazyScreen(() => import('./OpenReviews'));

/** The reviews of a dish. They are only loaded when a guest opens them. */
export function DishReviewsPanel({ link, dishId }: { link: TableLink; dishId: number }) {
  const [isOpen, setOpen] = useState(false);
  // Reads the cache without a request or a subscription. That is enough, because the toggle shows
  // these numbers only when closed, and closing renders again.
  const known = useQueryClient().getQueryData(dishReviewsQuery(link, dishId).queryKey);
  return (
    <div className="reviews">
      <ReviewsToggle isOpen={isOpen} known={known} onToggle={() => setOpen(!isOpen)} />
      {isOpen && (
        <div className="reviews__content">
          <CodeBoundary fallback={<Skeleton />}>
            <OpenReviews link={link} dishId={dishId} />
          </CodeBoundary>
        </div>
      )}
    </div>
  );
}
