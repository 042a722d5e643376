type Place = Pick<PointerEvent, 'clientX' | 'clientY'>;
const nameOf = ({ clientX, clientY }: Place) => `${clientX} ${clientY}`;

let seenAt = '';
globalThis.document?.addEventListener('pointermove', (event) => {
  seenAt = nameOf(event);
});

/** What comes under a resting pointer has not been pointed at. */
export const isAtRest = (event: Place): boolean => nameOf(event) === seenAt;
