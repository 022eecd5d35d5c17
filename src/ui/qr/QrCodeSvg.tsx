/*
 * Draws a text's QR code as one SVG path over a white square. The path is computed again only when
 * the text changes, and an error from the encoder becomes undefined, for which nothing is
 * rendered.
 */
import { useMemo } from 'react';
import { codificaQr, MARGINE_QR } from './qrCode';

interface QrCodeSvgProps {
  testo: string;
  etichetta: string;
}

/** A QR code, in the size set by the caller's style sheet. Renders nothing if the text is too long. */
export function QrCodeSvg({ testo, etichetta }: QrCodeSvgProps) {
  const drawing = useMemo(() => draw(testo), [testo]);
  if (!drawing) return null;
  return (
    <svg
      className="ovt7-appcliente__qr"
      role="img"
      aria-label={etichetta}
      viewBox={`0 0 ${drawing.size} ${drawing.size}`}
      shapeRendering="crispEdges"
    >
      <rect width={drawing.size} height={drawing.size} fill="#fff" />
      <path d={drawing.path} fill="#000" />
    </svg>
  );
}

function draw(testo: string): { size: number; path: string } | undefined {
  try {
    const moduli = codificaQr(testo);
    // The border shifts each module, so a dark one at row 0, column 0 becomes "M4 4h1v1h-1z".
    const squares = moduli.flatMap((row, y) =>
      row.map((dark, x) => (dark ? `M${x + MARGINE_QR} ${y + MARGINE_QR}h1v1h-1z` : '')),
    );
    return { size: moduli.length + 2 * MARGINE_QR, path: squares.join('') };
  } catch {
    return undefined;
  }
}
