import { useEffect, useMemo } from 'react';

/** An address under which a chosen file can be shown. It is released with the file. */
export function useObjectUrl(file: Blob | undefined): string | undefined {
  const address = useMemo(() => file && URL.createObjectURL(file), [file]);
  useEffect(() => (address ? () => URL.revokeObjectURL(address) : undefined), [address]);
  return address;
}
