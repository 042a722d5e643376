/** One stop of a tour. */
export interface TourStep {
  /** Selectors of what is lit up, by the classes of the screens. The first that shows something counts. */
  target: string;
  title: string;
  text: string;
}
