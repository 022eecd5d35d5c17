import { useState, type ComponentProps, type ReactNode } from 'react';
import { platformFile } from '../../core/page/platformFile';

interface PhotoProps extends Omit<ComponentProps<'img'>, 'src'> {
  /** The URL as it is in the record. */
  src: string | null | undefined;
  /** Shown if the picture is missing or fails to load. */
  children?: ReactNode;
}

export function Photo({ src, alt = '', children, ...image }: PhotoProps) {
  const [broken, setBroken] = useState<string>();
  return src && src !== broken ? (
    <img {...image} src={platformFile(src)} alt={alt} decoding="async" onError={() => setBroken(src)} />
  ) : (
    children
  );
}
