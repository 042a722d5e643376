/** What the page changes: a text, whole or in pieces, or null to remove the key. */
export type SaveChanges = Record<string, string | readonly string[] | null>;

/** For each piece its place in the save that was written `after`, or -1 when it stands in the next line. */
interface SentPieces {
  write: number;
  after?: number;
  pieces: number[];
}

/** Reads changes as the bridge sends them: of a save only what has changed since the last one. */
export class ChangeReader {
  private readonly last = new Map<string, { write: number; pieces: readonly string[] }>();

  /** Throws when the page speaks of a save that never came here. Then it sends the whole one. */
  read(body: string): SaveChanges {
    const [first = '', ...lines] = body.split('\n');
    const sent = Object.entries(JSON.parse(first) as Record<string, string | SentPieces | null>);
    let next = 0;
    return Object.fromEntries(
      sent.map(([key, text]) => {
        if (typeof text === 'string' || text === null) return [key, text];
        const before = this.last.get(key);
        if (text.after !== before?.write && text.after !== undefined) throw new Error(`${key} has a gap.`);
        const pieces = text.pieces.map((place) => {
          const piece = place < 0 ? lines[next++] : before?.pieces[place];
          if (piece === undefined) throw new Error(`${key} lacks a piece.`);
          return place < 0 ? copyOf(piece) : piece;
        });
        this.last.set(key, { write: text.write, pieces });
        return [key, pieces];
      }),
    );
  }
}

/** A part of a long text keeps all of it in memory. */
function copyOf(text: string): string {
  return Buffer.from(text).toString();
}
