/*
 * Defines the table, named orders, that holds a venue's orders.
 */
import type { Order } from '../src/service/ordersModel';
import type { Server } from './kit/server';
import { venueTable } from './kit/store';

export const orders = venueTable<Order>('orders');

export function orderRoutes(_server: Server): void {}
