import type { Readable, Writable } from 'node:stream';

/** What to do at each kind of event; others are ignored. */
type EventHandlers = Record<string, (params: never) => void>;

/** Commands to the browser over its debugging pipe, which only the process that started it holds. */
export interface BrowserControl {
  send<Result = unknown>(method: string, params?: object, sessionId?: string): Promise<Result>;
}

export function controlBrowser(input: Writable, output: Readable, handlers: EventHandlers): BrowserControl {
  const waiting = new Map<number, { resolve: (result: never) => void; reject: (error: Error) => void }>();
  let lastId = 0;
  let rest = '';

  output.setEncoding('utf8');
  output.on('data', (chunk: string) => {
    const messages = (rest + chunk).split('\0');
    rest = messages.pop() ?? '';
    for (const text of messages) {
      const message = JSON.parse(text);
      if (message.id === undefined) handlers[message.method]?.(message.params as never);
      else {
        const caller = waiting.get(message.id);
        waiting.delete(message.id);
        if (message.error) caller?.reject(new Error(message.error.message));
        else caller?.resolve(message.result as never);
      }
    }
  });
  // The pipe breaks when the browser ends; the end itself is noticed by its process.
  input.on('error', () => {});
  output.on('error', () => {});

  return {
    send: (method, params = {}, sessionId) =>
      new Promise((resolve, reject) => {
        const id = ++lastId;
        waiting.set(id, { resolve, reject });
        input.write(`${JSON.stringify({ id, method, params, sessionId })}\0`);
      }),
  };
}
