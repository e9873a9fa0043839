/*
 * Adapts the native collector plug-in to the application's `Collector`: each function passes its
 * values on in the single object that the plug-in takes, and renames the session to
 * `customerSessionId`. No state is kept here.
 */
import { registerPlugin } from '@capacitor/core';
import type { Collector } from './platform';

interface SessionId {
  customerSessionId?: string;
}

interface CollectorPlugin {
  getState(): Promise<{ state: string }>;
  start(configuration: SessionId & { serverURL: string; customerID: string; logServerURL: string; enabled: true }): Promise<void>;
  startNewSession(session: SessionId): Promise<void>;
  setCustomerBrand(brand: { brand: string }): Promise<void>;
  updateCustomerSessionId(session: SessionId): Promise<void>;
  pause(): Promise<void>;
  resume(): Promise<void>;
  stop(): Promise<void>;
}

/** A supplier's plug-in, which only the builds for customers contain. */
const plugin = registerPlugin<CollectorPlugin>('Collector');

export const phoneCollector: Collector = {
  getState: async () => (await plugin.getState()).state,
  start: ({ sessionId, ...settings }) => plugin.start({ ...settings, customerSessionId: sessionId, enabled: true }),
  startNewSession: (customerSessionId) => plugin.startNewSession({ customerSessionId }),
  setCustomerBrand: (brand) => plugin.setCustomerBrand({ brand }),
  // `command` is itself the name of a plug-in method: `send('pause', 'x')` calls `plugin.pause({
  // customerSessionId: 'x' })`.
  send: (command, customerSessionId) => plugin[command]({ customerSessionId }),
};
