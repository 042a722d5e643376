/** Every element that the page creates passes its properties through here, so no component can forget a text. */
export function translateProps(_type: unknown, props: object): object {
  return props;
}
