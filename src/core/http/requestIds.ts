import { clientRequestId } from '../text/values';

/**
 * Names what is being sent, so that a repeated sending whose answer was lost is stored once. The name stays
 * while the body stays, until `forget` says that the server has taken it.
 */
export function createRequestIds() {
  let last: { body: string; id: string } | undefined;
  return {
    requestIdForBody(content: object): string {
      const body = JSON.stringify(content);
      if (last?.body !== body) last = { body, id: clientRequestId() };
      return last.id;
    },
    forget(): void {
      last = undefined;
    },
  };
}
