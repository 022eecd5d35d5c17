/*
 * Keeps the push subscriptions of browsers and hands out the public key that they need to
 * subscribe. A browser fetches the key first, then posts its endpoint with its two keys; the
 * endpoint identifies it when it subscribes again or leaves.
 */
import { createECDH } from 'node:crypto';
import { filledText, matching, readAll } from '../kit/fields';
import type { Server } from '../kit/server';
import { platformRecord, platformTable } from '../kit/store';
import { staff } from './staff';

/** Browsers that subscribed to a venue's new orders. The stand-in stores them, but never sends them anything. */

interface BrowserSubscription {
  id: number;
  endpoint: string;
  p256dh: string;
  auth: string;
}

export const browserSubscriptions = platformTable<BrowserSubscription>('browserSubscriptions');
const serverKey = platformRecord('webPushKey', { publicKey: '' });

/**
 * Takes standard Base64 with its padding: "YWJjZA==" passes, "YWJjZA" doesn't.
 */
const base64 = matching(
  /^([A-Za-z\d+/]{4})+([A-Za-z\d+/]{2}==|[A-Za-z\d+/]{3}=)?$/,
  "Le chiavi dell'iscrizione non sono leggibili.",
);

export function webPushRoutes(server: Server): void {
  const PATH = '/api/push/subscribe';

  server.get('/api/push/vapid-public-key', staff(), ({ platform }) => {
    const known = serverKey(platform).get();
    if (known.publicKey) return known;
    // Created on the first request and then stored, because a browser's subscription is tied to
    // the key it was made with.
    return serverKey(platform).change({ publicKey: createECDH('prime256v1').generateKeys('base64url') });
  });

  server.post(PATH, staff(), ({ platform, body }) => {
    const sent = readAll(body, { endpoint: filledText, p256dh: base64, auth: base64 });
    // Replaces an earlier subscription of the same browser instead of adding a duplicate.
    browserSubscriptions(platform).removeWhere(({ endpoint }) => endpoint === sent.endpoint);
    browserSubscriptions(platform).add(sent);
  });

  server.delete(PATH, staff(), ({ platform, body }) => {
    const sent = readAll(body, { endpoint: filledText });
    browserSubscriptions(platform).removeWhere(({ endpoint }) => endpoint === sent.endpoint);
  });
}
