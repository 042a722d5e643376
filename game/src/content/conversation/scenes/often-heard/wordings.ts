/** The text of a page or the answer to a label. With a label of its own, both; null leaves the page out. */
export type Words = string | readonly [label: string, reply: string] | null;

/** Other words for a scene, by its id: those of each page and reply, in their order. */
export type Wordings = Readonly<Record<string, readonly (readonly Words[])[]>>;
