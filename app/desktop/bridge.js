/**
 * Runs in the window before the page and puts the desktop bridge there. Each call is one synchronous request to the
 * shell, which knows this window by a cookie that no script can read.
 */
(() => {
  /**
   * @param {string} name
   * @param {string} [body]
   */
  const ask = (name, body = '') => {
    const request = new XMLHttpRequest();
    request.open('POST', `/bridge/${name}`, false);
    request.send(body);
    if (request.status === 204) return null;
    if (request.status !== 200) throw new Error(`The desktop shell refused the request "${name}".`);
    const isText = request.getResponseHeader('content-type')?.startsWith('text/plain');
    return isText ? request.responseText : JSON.parse(request.responseText);
  };

  /**
   * A write that the shell cannot take, because it is gone or the page is closing, has failed like any other.
   * @param {string} name
   * @param {string} body
   */
  const send = (name, body) => {
    try {
      return ask(name, body) === true;
    } catch {
      return false;
    }
  };

  const bridge = Object.freeze({
    saves: Object.freeze({
      read: () => ask('saves/read'),
      write: (/** @type {string} */ raw) => send('saves/write', raw),
      list: () => ask('saves/list'),
      readKey: (/** @type {string} */ key) => ask('saves/read-key', key),
      writeKeys: (/** @type {Record<string, string | null>} */ changes) =>
        send('saves/write-keys', JSON.stringify(changes)),
    }),
    platform: Object.freeze({ getStatus: () => ask('platform/status') }),
    demoSaves: Object.freeze({ read: () => ask('demo-saves/read') }),
  });
  Object.defineProperty(window, 'ulvenmark', { value: bridge, enumerable: true });
})();
