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
      // The player may have chosen to stay.
      setTimeout(() => {
        isClosing = false;
      });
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
   * The pieces of each key's last save: the shell still has them.
   * @type {Map<string, { write: number, pieces: readonly string[] }>}
   */
  const known = new Map();

  /**
   * A save comes in pieces of JSON, of which an old game changes few: only those are sent, each as a line of its own.
   * The first line holds all else, and for each piece its place in the save before, or -1 for the next line.
   * @param {Record<string, string | readonly string[] | null>} changes
   * @returns {boolean}
   */
  const writeKeys = (changes) => {
    const write = Math.random();
    /** @type {Record<string, unknown>} */
    const first = {};
    /** @type {string[]} */
    const lines = [];
    const saves = Object.entries(changes).filter(([, text]) => Array.isArray(text));
    const refersBack = saves.some(([key]) => known.has(key));
    for (const [key, text] of Object.entries(changes)) first[key] = text;
    for (const [key, text] of /** @type {[string, readonly string[]][]} */ (saves)) {
      const before = known.get(key);
      const places = new Map(before?.pieces.map((piece, place) => [piece, place]));
      const pieces = text.map((piece) => places.get(piece) ?? -1);
      first[key] = { write, after: before?.write, pieces };
      for (const [i, place] of pieces.entries()) if (place < 0) lines.push('\n', text[i] ?? '');
      known.delete(key);
    }
    const isWritten = send('saves/write-keys', JSON.stringify(first), ...lines);
    // Perhaps the shell never got the save before: then this one has to be sent whole.
    if (!isWritten) return refersBack && writeKeys(changes);
    for (const [key, pieces] of /** @type {[string, readonly string[]][]} */ (saves)) {
      known.set(key, { write, pieces });
    }
    return true;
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
