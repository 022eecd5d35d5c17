import { useState, type ComponentProps, type ReactNode } from 'react';
import { platformFile } from '../../core/page/platformFile';

interface PhotoProps extends Omit<ComponentProps<'img'>, 'src'> {
  /** As a record holds it. */
  src: string | null | undefined;
  /** Stands in place of a picture that is missing or doesn't load. */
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
