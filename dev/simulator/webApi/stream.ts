/*
 * Keeps one client's subscriptions on its WebSocket. Messages from the client change the map of
 * what was last sent, and each call of sendChanges compares that map with the world and sends the
 * differences in one message.
 */
import type { WebSocket } from 'ws';
import { z } from 'zod';
import type { ApiContext } from './restApi';

const request = z.object({
  req_id: z.number(),
  type: z.enum(['dataref_subscribe_values', 'dataref_unsubscribe_values']),
  params: z.object({ datarefs: z.array(z.object({ id: z.number() })) }),
});

export type StreamClient = ReturnType<typeof serveStream>;

/** Sends a client the datarefs that it subscribed to: all of them once, then what changes. */
export function serveStream(socket: WebSocket, { world, datarefs }: ApiContext) {
  /** The last value sent of each dataref, as JSON. */
  const sent = new Map<string, string>();

  function sendChanges(): void {
    const values = world.read();
    const data: Record<string, unknown> = {};
    for (const [name, last] of sent) {
      const value = values.get(name);
      // Compared as text, since arrays with equal contents would still be different objects.
      const json = JSON.stringify(value);
      if (json === last) continue;
      sent.set(name, json);
      data[datarefs.idOf(name)] = value;
    }
    if (Object.keys(data).length === 0) return;
    socket.send(JSON.stringify({ type: 'dataref_update_values', data }));
  }

  socket.on('message', (message) => {
    const { req_id, type, params } = request.parse(JSON.parse(String(message)));
    for (const { id } of params.datarefs) {
      const name = datarefs.nameOf(id);
      if (!name) continue;
      // Forgets what was last sent, so a dataref subscribed to again is sent once more even if it
      // has not changed.
      if (type === 'dataref_subscribe_values') sent.set(name, '');
      else sent.delete(name);
    }
    // The result goes out before the first values. Numbers without a name were skipped and do not
    // make it a failure.
    socket.send(JSON.stringify({ req_id, type: 'result', success: true }));
    sendChanges();
  });

  return { sendChanges, subscriptions: () => [...sent.keys()] };
}
