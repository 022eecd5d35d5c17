/*
 * Registers and removes the device tokens of phones. Signing in isn't required: a staff or
 * customer session ties the token to an account, and without one it is stored on its own.
 */
import { filledText, readAll } from '../kit/fields';
import { anyone, type Server } from '../kit/server';
import { findSession, type SessionKind } from '../kit/sessions';
import { platformTable } from '../kit/store';

/** The phones that receive notifications, and the accounts that they belong to. */
interface PushDevice {
  id: number;
  token: string;
  /**
   * Missing, like accountId, if the phone registered without a session.
   */
  kind?: SessionKind;
  accountId?: number;
}

export const pushDevices = platformTable<PushDevice>('pushDevices');

const PATH = '/api/push/mobile/register';

export function pushRoutes(server: Server): void {
  server.post(PATH, anyone, ({ platform, body, header }) => {
    const { token } = readAll(body, { token: filledText });
    const authorization = header('Authorization');
    const session =
      findSession(platform, 'staff', authorization) ?? findSession(platform, 'customer', authorization);
    // Keeps one row per token, so registering again under another account moves the phone there
    // instead of leaving it with both.
    pushDevices(platform).removeWhere((device) => device.token === token);
    pushDevices(platform).add({ token, kind: session?.kind, accountId: session?.accountId });
  });

  server.delete(PATH, anyone, ({ platform, body }) => {
    const { token } = readAll(body, { token: filledText });
    pushDevices(platform).removeWhere((device) => device.token === token);
  });
}
