import {
  control,
  divIcon,
  map as createMap,
  marker,
  tileLayer,
  type LatLng,
  type Map as LeafletMap,
} from 'leaflet';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, type Ref } from 'react';
import type { MapPoint } from './geocode';
import 'leaflet/dist/leaflet.css';

export interface PinMapHandle {
  centreOn: (point: MapPoint) => void;
}

interface PinMapProps {
  pin: MapPoint | null;
  onPin: (point: MapPoint) => void;
  disabled: boolean;
  ref: Ref<PinMapHandle>;
}

const ITALY_MAP_CENTER = { lat: 41.8719, lng: 12.5674 };
const COUNTRY_ZOOM = 6;
const STREET_ZOOM = 16;

const TILES = 'https://tile.openstreetmap.org/{z}/{x}/{y}.png';
const CREDIT =
  '© <a href="https://www.openstreetmap.org/copyright" target="_blank" rel="noopener noreferrer">OpenStreetMap</a>';

const PIN = divIcon({ className: 'map-picker__pin', iconSize: [44, 44], iconAnchor: [22, 44] });

/** The map itself, with at most one pin. The caller holds the pin's position. */
export default function PinMap({ pin, onPin, disabled, ref }: PinMapProps) {
  const container = useRef<HTMLDivElement>(null);
  const shown = useRef<LeafletMap>(undefined);

  const startingPin = useEffectEvent(() => pin);
  // The world map repeats sideways, so a point on one of its copies must be moved to the original.
  const report = useEffectEvent((point: LatLng) => onPin({ lat: point.lat, lng: point.wrap().lng }));

  useEffect(() => {
    if (!container.current) return;
    const start = startingPin();
    const map = createMap(container.current, { scrollWheelZoom: !disabled, zoomControl: false });
    // By default, the buttons are called "Zoom in" and "Zoom out".
    control.zoom({ zoomInTitle: 'Ingrandisci', zoomOutTitle: 'Riduci' }).addTo(map);
    map.setView(start ?? ITALY_MAP_CENTER, start ? STREET_ZOOM : COUNTRY_ZOOM);
    map.attributionControl.setPrefix(false);
    tileLayer(TILES, { attribution: CREDIT, maxZoom: 19, referrerPolicy: 'origin' }).addTo(map);
    if (!disabled) {
      map.on('click', ({ latlng }) => report(latlng));
      // Keyboard users move the map with the arrow keys, and press Enter to set the pin in its centre.
      map.on('keydown', ({ originalEvent: { key, target } }) => {
        if (key === 'Enter' && target === map.getContainer()) report(map.getCenter());
      });
    }
    shown.current = map;
    return () => {
      shown.current = undefined;
      map.remove();
    };
  }, [disabled]);

  const { lat, lng } = pin ?? {};
  useEffect(() => {
    if (!shown.current || lat === undefined || lng === undefined) return;
    const placed = marker({ lat, lng }, { icon: PIN, draggable: !disabled, keyboard: false, autoPan: true });
    placed.on('dragend', () => report(placed.getLatLng())).addTo(shown.current);
    // The map may have opened with an old position from the cache. A pin outside the view would look like none.
    if (!shown.current.getBounds().contains({ lat, lng })) shown.current.panTo({ lat, lng });
    return () => void placed.remove();
  }, [lat, lng, disabled]);

  useImperativeHandle(ref, () => ({
    centreOn: (point) => shown.current?.setView(point, Math.max(shown.current.getZoom(), STREET_ZOOM)),
  }));

  return (
    <div ref={container} className="map-picker__map" role="application" aria-label="Mappa posizione evento" />
  );
}
