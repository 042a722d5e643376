/**
 * Runs in the window before the page and puts the desktop bridge there. Each call is one synchronous request to the
 * shell, which knows this window by a cookie that no script can read.
 */
(() => {
  /**
   * @param {string} name
   * @param {BlobPart[]} body
   */
  const ask = (name, ...body) => {
    const request = new XMLHttpRequest();
    request.open('POST', `/bridge/${name}`, false);
    // As a blob, a long text leaves the page several times faster.
    request.send(new Blob(body));
    if (request.status === 204) return null;
    if (request.status !== 200) throw new Error(`The desktop shell refused the request "${name}".`);
    const isText = request.getResponseHeader('content-type')?.startsWith('text/plain');
    return isText ? request.responseText : JSON.parse(request.responseText);
  };

  let isClosing = false;
  for (const event of ['beforeunload', 'pagehide']) {
    addEventListener(event, () => {
      isClosing = true;
    });
  }

  /**
   * While a page closes, the browser refuses requests that wait for their answer. It still carries out an ordinary one
   * when the page stays until that is done. The answer cannot reach a busy page, but a cookie can.
   * @param {string} name
   * @param {BlobPart[]} body
   */
  const sendWhileClosing = (name, ...body) => {
    const call = String(Math.random()).slice(2);
    void fetch(`/bridge/${name}?closing=${call}`, { method: 'POST', body: new Blob(body) });
    const end = performance.now() + 2000;
    while (performance.now() < end) {
      const answer = document.cookie.split(`closing-${call}=`)[1];
      if (answer) return answer.startsWith('true');
    }
    return false;
  };

  /**
   * @param {string} name
   * @param {BlobPart[]} body
   * @returns {boolean} false also when the shell is gone: that write has failed like any other
   */
  const send = (name, ...body) => {
    try {
      return ask(name, ...body) === true;
    } catch {
      return isClosing && sendWhileClosing(name, ...body);
    }
  };

  /**
   * A save comes in pieces of JSON. Each goes as a line of its own: written into other JSON, it would grow and take
   * several times as long. The first line holds all else, and how many pieces each key has.
   * @param {Record<string, string | readonly string[] | null>} changes
   */
  const writeKeys = (changes) => {
    /** @type {Record<string, string | number | null>} */
    const first = {};
    /** @type {string[]} */
    const lines = [];
    for (const [key, text] of Object.entries(changes)) {
      first[key] = Array.isArray(text) ? text.length : /** @type {string | null} */ (text);
      if (Array.isArray(text)) for (const piece of text) lines.push('\n', piece);
    }
    return send('saves/write-keys', JSON.stringify(first), ...lines);
  };

  const bridge = Object.freeze({
    saves: Object.freeze({
      read: () => ask('saves/read'),
      write: (/** @type {string} */ raw) => send('saves/write', raw),
      list: () => ask('saves/list'),
      readKey: (/** @type {string} */ key) => ask('saves/read-key', key),
      writeKeys,
      keepBeside: (/** @type {string} */ key) => ask('saves/keep-beside', key),
      keptFiles: () => ask('saves/kept-files'),
    }),
    platform: Object.freeze({ getStatus: () => ask('platform/status') }),
    demoSaves: Object.freeze({ read: () => ask('demo-saves/read') }),
  });
  Object.defineProperty(window, 'ulvenmark', { value: bridge, enumerable: true });
})();
