/** Other words for a scene, by its id: the texts of each page and reply, in their order. */
export type Wordings = Readonly<Record<string, readonly (readonly string[])[]>>;
