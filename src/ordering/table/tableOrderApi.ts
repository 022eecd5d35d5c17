/*
 * Builds the requests by which guests follow their table's orders, read and write dish reviews,
 * and leave notes. Each call takes the table's link, which supplies both the public path and the
 * QR token. Reading the progress also passes the order IDs it finds to the visit store, while the
 * review and note calls share one set of request options.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, readRecord } from '../../core/http/apiClient';
import { visitStore } from '../bill/visitStore';
import { coursesOf, type CourseProgress } from './courseProgressModel';
import type { DishReviews } from '../feedback/dishReviewsModel';
import { takeFirstRead } from '../firstReads';
import { courseProgressPath, publicPath } from '../publicPaths';
import type { TableLink } from '../tableLink';

/** Calls that only guests at the table can make. */

export const courseProgressKey = ({ slug, table }: TableLink) => ['course-progress', slug, table];

/** Reads the progress of the table's orders, or only of those from one phone. */
export const courseProgressQuery = (link: TableLink, deviceToken?: string) =>
  queryOptions({
    queryKey: [...courseProgressKey(link), deviceToken ?? ''],
    queryFn: async () => {
      const path = courseProgressPath(link);
      // The early answer is looked up by path alone, and the path doesn't contain the device
      // token. A read for one phone therefore skips it and asks the server.
      const early = deviceToken ? undefined : await takeFirstRead<CourseProgress>(path);
      const progress =
        early ?? (await readRecord<CourseProgress>(path, { params: { qr: link.qrToken, deviceToken } }));
      // Runs with each fetch, but not when a cached answer is shown. With a device token, it
      // passes on only the orders in that narrower answer.
      visitStore.noteCourses(
        link,
        coursesOf(progress).map(({ orderId }) => orderId),
      );
      return progress;
    },
    staleTime: 0,
  });

const reviewsPath = ({ slug }: TableLink, dishId: number) => publicPath(slug, `dishes/${dishId}/reviews`);
/** The table's QR token, but no session token: reviews and notes are anonymous, even if the guest is signed in. */
const anonymousRequestOptions = ({ table, qrToken }: TableLink) => ({
  params: { t: table, qr: qrToken },
  headers: { Authorization: '' },
});

export const dishReviewsQuery = (link: TableLink, dishId: number) =>
  queryOptions({
    queryKey: ['dish-reviews', link.slug, link.table, dishId],
    queryFn: () => readRecord<DishReviews>(reviewsPath(link, dishId), anonymousRequestOptions(link)),
    staleTime: 0,
  });

interface NewDishReview {
  pin: string;
  rating: number;
  comment?: string;
}

/**
 * The PIN travels in the body with the review, the table and its QR token as query parameters.
 */
export const sendDishReview = (link: TableLink, dishId: number, review: NewDishReview) =>
  apiClient.post(reviewsPath(link, dishId), review, anonymousRequestOptions(link));

export const sendAnonymousNote = (link: TableLink, note: string) =>
  apiClient.post(publicPath(link.slug, 'anonymous-notes'), { note }, anonymousRequestOptions(link));
