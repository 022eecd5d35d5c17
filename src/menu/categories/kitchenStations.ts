/**
 * Defines the kitchen station names and derives their union type from them.
 */
export const KDS_STATIONS = ['Cucina calda', 'Cucina fredda', 'Bar', 'Dessert'] as const;
export type KdsStation = (typeof KDS_STATIONS)[number];
