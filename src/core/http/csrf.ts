export const DEFAULT_CSRF_HEADER = 'X-CSRF-TOKEN';
const SECOND_CSRF_HEADER = 'X-XSRF-TOKEN';

interface CsrfAnswer {
  token?: string;
  headerName?: string;
}

function readCookie(name: string): string | undefined {
  const value = globalThis.document?.cookie
    .split('; ')
    .find((pair) => pair.startsWith(`${name}=`))
    ?.slice(name.length + 1);
  return value && decodeURIComponent(value);
}

/** Keeps the token that proves a write comes from this page. `ask` fetches a new one from the server. */
export function createCsrfKeeper(ask: () => Promise<CsrfAnswer>) {
  let token: string | undefined;
  let headerName = DEFAULT_CSRF_HEADER;
  let fetching: Promise<void> | undefined;

  const isKnown = () => token !== undefined && readCookie('XSRF-TOKEN') !== undefined;

  /** Fetches a new token. Whoever asks meanwhile waits for the same one. */
  function renew(): Promise<void> {
    fetching ??= ask()
      .then((answer) => {
        headerName = answer.headerName?.trim() || headerName;
        token = answer.token?.trim() || readCookie('XSRF-TOKEN');
      })
      .finally(() => (fetching = undefined));
    return fetching;
  }

  return {
    getToken: () => token,
    renew,
    ensure: async () => {
      if (!isKnown()) await renew();
    },
    headers(): Record<string, string> {
      if (!token) return {};
      // The case of a name means nothing, and a header that is set twice holds both values.
      const isSecond = headerName.toUpperCase() === SECOND_CSRF_HEADER;
      return { [SECOND_CSRF_HEADER]: token, ...(!isSecond && { [headerName]: token }) };
    },
  };
}
