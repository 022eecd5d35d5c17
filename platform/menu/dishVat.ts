import type { DishVatNotice } from '../../src/menu/dishes/dishesModel';
import { dishes } from './catalogue';
import type { Server } from '../kit/server';
import { venueRecord, type Venue } from '../kit/store';
import { staff } from '../venue/staff';

/** The VAT rates that a receipt can contain, and the notice about dishes whose rate nobody has chosen. */

const RATES = [
  { value: '4', description: 'Aliquota minima' },
  { value: '5', description: 'Aliquota ridotta' },
  { value: '10', description: 'Somministrazione di alimenti e bevande' },
  { value: '22', description: 'Aliquota ordinaria' },
  { value: 'N1', description: 'Escluse ex art. 15' },
  { value: 'N2', description: 'Non soggette' },
  { value: 'N3', description: 'Non imponibili' },
  { value: 'N4', description: 'Esenti' },
  { value: 'N5', description: 'Regime del margine' },
  { value: 'N6', description: 'Inversione contabile' },
];

/** The rate that new dishes used to have by default. */
const LEGACY_RATE = '10';

/** True for new venues: they never had that default, so their owner has chosen every rate. */
export const vatNoticeRead = venueRecord('vatNotice', { acknowledged: true });

function vatNotice(venue: Venue): DishVatNotice {
  const all = dishes(venue).all();
  const rated = all.filter(({ vatRate }) => vatRate);
  const dishesAtLegacyRate = rated.filter(({ vatRate }) => vatRate === LEGACY_RATE).length;
  const nobodyChose = rated.length > 0 && dishesAtLegacyRate === rated.length;
  return {
    show: nobodyChose && !vatNoticeRead(venue).get().acknowledged,
    dishesWithoutRate: all.length - rated.length,
    dishesAtLegacyRate,
  };
}

export function dishVatRoutes(server: Server): void {
  server.get('/api/restaurant/fiscal/vat-rates', staff(), () => RATES);
  server.get('/api/dishes/vat-notice', staff(), ({ venue }) => vatNotice(venue));
  server.post('/api/dishes/vat-notice/ack', staff('MENU_DISHES', 'RESTAURANT_SETTINGS'), ({ venue }) => {
    vatNoticeRead(venue).change({ acknowledged: true });
  });
}
