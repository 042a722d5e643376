/** Measures on every frame, because lists scroll and panels open, and tells only what has changed. */
export function watchPlace<Place>(measure: () => Place, onMove: (place: Place) => void): () => void {
  let known: string | undefined;
  let frame = requestAnimationFrame(look);
  function look() {
    const place = measure();
    const text = JSON.stringify(place);
    if (text !== known) {
      known = text;
      onMove(place);
    }
    frame = requestAnimationFrame(look);
  }
  return () => cancelAnimationFrame(frame);
}
