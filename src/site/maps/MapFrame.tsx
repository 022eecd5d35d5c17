/*
 * Draws a map in a lazily loaded iframe, passing `src` on unchecked, so callers must validate the
 * address beforehand.
 */
import type { Ref } from 'react';
import '../../styles/site/maps.css';

interface MapFrameProps {
  src: string;
  title: string;
  ref?: Ref<HTMLIFrameElement>;
}

export const MapFrame = ({ title, ...frame }: MapFrameProps) => (
  <iframe
    {...frame}
    title={title}
    className="map-frame"
    loading="lazy"
    referrerPolicy="no-referrer-when-downgrade"
    allowFullScreen
  />
);
