import type { InvitoApp } from '../../src/customer/invitation/invitoApp';
import { anyone, type Server } from '../kit/server';
import { platformRecord } from '../kit/store';

/** Where customers can get the phone app. The address is missing if the app isn't published. */
const customerApp = platformRecord<InvitoApp>('customerApp', {
  url: 'https://play.google.com/store/apps/details?id=example.orvetta.cliente',
  canale: 'PLAY',
});

export function appInvitationRoutes(server: Server): void {
  server.get('/api/public/app-cliente', anyone, ({ platform }) => customerApp(platform).get());
}
