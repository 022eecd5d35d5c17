import { useEffect, useState } from 'react';

/** Returns a URL under which a chosen file can be shown. It is revoked when the file changes. */
export function useObjectUrl(file: Blob | undefined): string | undefined {
  const [made, setMade] = useState<{ file: Blob; address: string }>();
  useEffect(() => {
    if (!file) return undefined;
    const address = URL.createObjectURL(file);
    // oxlint-disable-next-line react/set-state-in-effect -- made by the effect that releases it, which may run again
    setMade({ file, address });
    return () => URL.revokeObjectURL(address);
  }, [file]);
  return made?.file === file ? made?.address : undefined;
}
