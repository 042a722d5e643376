/** Width and height of the museum's glass cases, by their distance. */
export const MUSEUM_CASES = { near: [44, 90], mid: [36, 74], far: [28, 58], center: [72, 108] } as const;
